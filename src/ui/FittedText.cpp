#include "ui/FittedText.h"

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
    moveTo(place.left, place.middle);
}

void FittedText::moveTo(double left, double middle) {
    place.left = left;
    place.middle = middle;
    // The capitals stand in the middle of a line.
    label->moveTo({Start::sV(left), std::round(Start::sV(middle) - label->height() / 2)});
}
