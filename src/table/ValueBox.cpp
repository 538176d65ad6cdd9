#include "table/ValueBox.h"

#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"

namespace {
constexpr Size groundSize{138, 52};
constexpr double textSize = 22, textWidth = 200;
constexpr Color gold = 0xFFDF01;
}  // namespace

ValueBox::ValueBox(const engine::TextureRef& sign, const Places& places) {
    addPicture(*this, Assets::consBkg,
               {places.ground.x, places.ground.y, groundSize.width, groundSize.height});
    addPicture(*this, sign, places.sign);
    label = add(MStaticPlumo::getShadowedLabel({.size = textSize, .color = gold}));
    label->setWidth(textWidth);
    label->moveTo(places.text);
    setTouchable(false);
}

void ValueBox::setText(const std::string& text) { MStaticPlumo::setTextToLabel(label, text); }
