#include "table/ValueBox.h"

#include "assets/Assets.h"
#include "facades/Start.h"
#include "ui/MStaticPlumo.h"

namespace {
constexpr Size groundSize{137.8, 51.7};
constexpr double textSize = 22, textWidth = 200;
constexpr Color gold = 0xFFDF01;
}  // namespace

ValueBox::ValueBox(const engine::TextureRef& sign, const Places& places) {
    const auto addPicture = [&](const engine::TextureRef& picture, const Rectangle& box) {
        const auto image = add(make<Image>(getTex(picture)));
        image->resizeTo({Start::sV(box.width), Start::sV(box.height)});
        image->moveTo({Start::sV(box.x), Start::sV(box.y)});
    };
    addPicture(Assets::consBkg, {places.ground.x, places.ground.y, groundSize.width, groundSize.height});
    addPicture(sign, places.sign);
    label = add(MStaticPlumo::getUbuntuLabel(textSize, gold, TextAlign::left, 0, false, true));
    label->setWidth(textWidth);
    label->moveTo({Start::sV(places.text.x), Start::sV(places.text.y)});
    setTouchable(false);
}

void ValueBox::setText(const std::string& text) { MStaticPlumo::setTextToLabel(label, text); }
