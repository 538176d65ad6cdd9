#include "lobby/FittedText.h"

#include "facades/Start.h"
#include "ui/MStaticPlumo.h"

FittedText::FittedText(Container& parent, const Place& place) : FittedText(parent, place, Look{}) {}

FittedText::FittedText(Container& parent, const Place& place, const Look& look)
    : label(parent.add(MStaticPlumo::getUbuntuLabel(Start::sV(look.sizes.front()), look.color, look.align, 0,
                                                    false, look.hasShadow))),
      place(place),
      look(look) {
    label->setEllipsis(true);
    label->setTouchable(false);
    show("");
}

void FittedText::useSize(double size) {
    label->fontSizeCache = Start::sV(size);
    if (label->switchedToBlockRenderer)
        label->switchToTextRendererFactoryBlock();
    else
        label->switchToTextRendererFactoryNormal();
}

void FittedText::show(const std::string& text) {
    const double room = Start::sV(place.width);
    MStaticPlumo::setTextToLabel(label, text);
    label->measureAgain();
    for (const double size : look.sizes) {
        useSize(size);
        if (label->width() <= room) break;
    }
    label->setWidth(room);
    // The capitals stand in the middle of a line.
    label->moveTo({Start::sV(place.left), std::round(Start::sV(place.middle) - label->height() / 2)});
}

void FittedText::moveBy(double units) {
    place.left += units;
    label->setX(Start::sV(place.left));
}
