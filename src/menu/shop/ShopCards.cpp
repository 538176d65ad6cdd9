/*
 * Draws the two kinds of cards in the landscape shop, one that sells a product and one that lists
 * advantages. The constructors store the contents and set a fixed size, so the size is known
 * before initialize() adds the parts. Both cards put their background picture in first and share
 * addHeader() for the title.
 */
#include "menu/shop/ShopCards.h"

#include "ui/DesignUnits.h"
#include "ui/FittedText.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// Sizes and places in design units. The places are measured from the card's top left corner.
constexpr Size productSize{263, 422}, explanationSize{390, 422};
constexpr double headerMiddle = 33, headerMargin = 14;
constexpr double pictureBelowMiddle = 50;
constexpr Rectangle pricePlace{19.5, 339, 224, 63};
constexpr int priceFontSize = 18;  // MButton enlarges it to 30
constexpr Rectangle separatorPlace{25, 60, 340, 5};
constexpr double firstLineMiddle = 108, lineStep = 50, lineLeft = 58;
constexpr Size bulletSize{18, 18};
constexpr double bulletMiddle = 35;
constexpr Color gold = 0xFFDF01;

// The margin is taken off on both sides, so a product card 263 wide leaves 235 for the header.
void addHeader(Container& card, double width, const std::string& text, double size, Color color) {
    FittedText(card, {headerMargin, headerMiddle, width - 2 * headerMargin},
               {.sizes = {size, 18}, .color = color})
        .show(text);
}

}  // namespace

// `look` is copied, but its picture is a pointer that initialize() reads later. The texture must
// still exist then.
MagazaAbilityBuyProductSlotS::MagazaAbilityBuyProductSlotS(std::string header, std::string price,
                                                           const Look& look)
    : header(std::move(header)), price(std::move(price)), look(look) {
    resizeTo(productSize);
}

void MagazaAbilityBuyProductSlotS::initialize() {
    const auto& [width, height] = productSize;
    addPicture(*this, look.isGold ? Assets::goldSlot : Assets::storeSlot, {0, 0, width, height});
    addHeader(*this, width, header, 25, look.isGold ? gold : engine::white);
    // A card without a picture is allowed. Otherwise the picture's middle is at 422 / 2 + 50 =
    // 261, and a `pictureRaise` of 20 moves it up to 241.
    if (look.picture)
        addPicture(
            *this, *look.picture,
            around({width / 2, height / 2 + pictureBelowMiddle - look.pictureRaise}, look.pictureSize));
    // The button does nothing, because the client can't sell anything yet.
    const auto button = make<MButtonGreen>(pricePlace.width, pricePlace.height);
    button->setLabelFontSize(priceFontSize);
    button->setText(price);
    add(button)->moveTo(pricePlace.corner());
}

MagazaAbilityBuyProductExplanationSlotS::MagazaAbilityBuyProductExplanationSlotS(
    std::string header, std::vector<std::string> lines)
    : header(std::move(header)), lines(std::move(lines)) {
    resizeTo(explanationSize);
}

void MagazaAbilityBuyProductExplanationSlotS::initialize() {
    const auto& [width, height] = explanationSize;
    addPicture(*this, Assets::storeExplanation, {0, 0, width, height});
    addHeader(*this, width, header, 27, gold);
    addPicture(*this, Assets::seperator, separatorPlace);
    // The lines have their middles at 108, 158, 208 and so on. The card doesn't grow with them:
    // the seventh is at 408 and still within the height of 422, but an eighth would be at 458,
    // below the card.
    double middle = firstLineMiddle;
    for (const std::string& line : lines) {
        addPicture(*this, Assets::Icon_BulletPoint, around({bulletMiddle, middle}, bulletSize));
        // The text shares its middle with the bullet and has 390 - 58 - 14 = 318 units of width.
        FittedText(*this, {lineLeft, middle, width - lineLeft - headerMargin},
                   {.sizes = {22, 17}, .align = TextAlign::left})
            .show(line);
        middle += lineStep;
    }
}
