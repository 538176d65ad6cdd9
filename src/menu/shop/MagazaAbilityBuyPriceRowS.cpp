/*
 * Lays out one row of a price list, with a wrapping title, a price, a button and a thin line at
 * the bottom. The constructor copies the texts out of the product, so the row keeps no pointer to
 * it. initialize() settles the title first, because its final height decides the row's height, and
 * the title, price and button are then centred on that height.
 */
#include "menu/shop/MagazaAbilityBuyPriceRowS.h"

#include "menu/shop/ProductDB.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/PistiColors.h"
#include "ui/buttons/MButtonVariants.h"

namespace {
// Sizes and places in design units. The places are measured from the row's top left corner.
constexpr double rowWidth = 310, leastHeight = 37, titleMargin = 10;
constexpr double titleLeft = 8, titleWidth = 144, priceRight = 213, priceWidth = 60;
constexpr double usualSize = 13, smallestSize = 11;
constexpr Size buttonSize{80, 30};
constexpr double buttonLeft = 220, bagSide = 24;
constexpr double lineAlpha = 0.2;
}  // namespace

MagazaAbilityBuyPriceRowS::MagazaAbilityBuyPriceRowS(const ProductInfo* product)
    : title(product ? product->getTitle() : ""), price(product ? product->productPrice : "") {}

void MagazaAbilityBuyPriceRowS::initialize() {
    const auto titleLabel =
        add(MStaticPlumo::getTimesLabel({.size = usualSize, .color = pistiColors::ink, .wordWrap = true}));
    titleLabel->setWidth(titleWidth);
    MStaticPlumo::setTextToLabel(titleLabel, title);
    // A title that wraps at 13 is tried at 12 and then at 11. If it still wraps at 11, it keeps
    // its lines and the row grows instead.
    for (double size = usualSize; titleLabel->lines().size() > 1 && size > smallestSize;)
        titleLabel->setTextSize(--size);
    // A title 20 high would need 30, so the row keeps its least height of 37. A title 36 high
    // gives a row of 46.
    const double height = std::max(leastHeight, std::round(titleLabel->height() + titleMargin));
    resizeTo({rowWidth, height});
    const auto inTheMiddle = [&](const auto& node, double x) {
        node->moveTo({x, std::round((height - node->height()) / 2)});
    };
    inTheMiddle(titleLabel, titleLeft);

    const auto priceLabel = add(MStaticPlumo::getUbuntuLabel(
        {.size = usualSize, .color = pistiColors::navy, .align = TextAlign::right}));
    priceLabel->setWidth(priceWidth);
    MStaticPlumo::setTextToLabel(priceLabel, price);
    // The price fills 153 to 213, so it starts just right of the title, which ends at 152, and
    // stops before the button at 220.
    inTheMiddle(priceLabel, priceRight - priceWidth);

    // The button does nothing, because the client can't sell anything yet.
    const auto button = add(make<MButtonGreen>(buttonSize.width, buttonSize.height));
    inTheMiddle(button, buttonLeft);
    addPicture(*button, Assets::bagWhite,
               around({buttonSize.width / 2, buttonSize.height / 2}, {bagSide, bagSide}))
        ->setTouchable(false);
    placed(add(MStaticPlumo::getFlatImage(Assets::bg_black)), {0, height - 1, rowWidth, 1})
        ->setAlpha(lineAlpha);
}
