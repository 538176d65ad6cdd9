#include "clubs/CaptionedValue.h"

#include "clubs/ClubWindow.h"
#include "ui/MStaticPlumo.h"

CaptionedValue::CaptionedValue(Container& parent, const FittedText::Place& place, double size,
                               TextAlign align)
    : caption(parent.add(MStaticPlumo::getUbuntuLabel({.size = size, .color = clubLook::soft}))),
      value(parent.add(MStaticPlumo::getUbuntuLabel({.size = size}))),
      place(place),
      size(size),
      align(align) {
    for (const auto& label : {caption, value}) label->setTouchable(false);
}

void CaptionedValue::show(const std::string& captionText, const std::string& valueText) {
    caption->setText(captionText + " ");
    value->setText(valueText);
    for (const auto& label : {caption, value}) label->setTextSize(size);
    const double usual = caption->width() + value->width();
    if (usual > place.width)
        for (const auto& label : {caption, value}) label->setTextSize(std::floor(size * place.width / usual));
    const double width = caption->width() + value->width();
    const double left = place.left + (align == TextAlign::center ? (place.width - width) / 2 : 0);
    caption->moveTo({std::round(left), std::round(place.middle - caption->height() / 2)});
    value->moveTo({std::round(left + caption->width()), caption->y()});
}

double CaptionedValue::end() const { return value->x() + value->width(); }
