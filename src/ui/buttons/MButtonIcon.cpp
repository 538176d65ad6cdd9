#include "ui/buttons/MButtonIcon.h"

#include "assets/Assets.h"
#include "facades/Start.h"
#include "ui/MStaticPlumo.h"

namespace {

constexpr double edgeAlpha = 0.2, separatorAlpha = 0.5, litAlpha = 0.3;
constexpr double iconLeft = 4, separatorLeft = 40, separatorMargin = 5;
constexpr double labelLeftBesideIcon = 50, labelLeftAlone = 2;
constexpr double iconSize = 32, largeIconSize = 70;

}  // namespace

void MButtonIcon::initialize() {
    MButton::initialize();
    setBackground(MStaticPlumo::getFlatImage(Assets::bg_white));
    setHighlightedBackground(MStaticPlumo::getFlatImage(Assets::bg_grey3));
    if (addBottomEdge) {
        bottomEdge = add(MStaticPlumo::getFlatImage(Assets::bg_black));
        bottomEdge->setAlpha(edgeAlpha);
        bottomEdge->setHeight(1);
    }
    if (addIconSeparator) {
        separator = add(MStaticPlumo::getFlatImage(separatorColor == Separator::black ? Assets::bg_black
                                                                                      : Assets::bg_white));
        separator->setAlpha(separatorAlpha);
        separator->setWidth(1);
        separator->setX(separatorLeft);
    }
    myDrawA();
}

void MButtonIcon::setIcon(const Ref<Node>& icon, double width, double height) {
    const int depth = iconImage ? indexOf(iconImage.get()) : -1;
    if (depth >= 0) remove(iconImage);
    iconImage = icon;
    if (icon) {
        addAt(icon, std::size_t(std::max(depth, 0)));
        icon->resizeTo({width, height});
    }
    invalidate();
    myDrawA();
}

void MButtonIcon::draw() {
    MButton::draw();
    myDrawA();
}

void MButtonIcon::myDrawA() {
    const Size size{ownWidth(), ownHeight()};
    if (iconImage) {
        iconImage->setX(size.width > iconImage->width() ? iconLeft : 0);
        iconImage->setY(std::round(std::max(0.0, size.height - iconImage->height()) / 2));
    }
    if (labelcontainer) {
        const double left = iconImage ? labelLeftBesideIcon : labelLeftAlone;
        labelcontainer->setX(left);
        labelcontainer->setWidth(size.width - left);
        label->setWidth(size.width - left);
    }
    if (bottomEdge) {
        bottomEdge->setWidth(size.width);
        bottomEdge->setY(size.height - 1);
    }
    if (separator) {
        separator->setY(separatorMargin);
        separator->setHeight(size.height - 2 * separatorMargin);
    }
}

MButtonIconSquare::MButtonIconSquare(double width, double height) : MButtonIcon(width, height) {
    labelCreationOn = addBottomEdge = false;
    addHighlightedBackgroundAtTop = true;
}

void MButtonIconSquare::initialize() {
    MButtonIcon::initialize();
    setBackground(MStaticPlumo::getFlatImage(Assets::bg_blue));
    setAlphaBackground(0);
    setHighlightedBackground(MStaticPlumo::getFlatImage(Assets::bg_blue));
    setAlphaHighlightedBackground(litAlpha);
    separator->setVisible(false);
}

void MButtonIconSquare::setDivided(bool isNextOneThere) {
    if (separator) separator->setVisible(isNextOneThere && !Start::isHorizontalNewUI);
}

Ref<MButtonIcon> MStaticPlumo::getIconButton(double width, double height, const Ref<Node>& icon,
                                             double iconHeightFactor) {
    const auto button = make<MButtonIcon>(width, height);
    button->setIcon(icon, iconSize, iconSize * iconHeightFactor);
    button->setLabelColor(engine::black);
    button->setLabelAlignment(TextAlign::left);
    return button;
}

Ref<MButtonIconSquare> MStaticPlumo::getIconButtonSquare(double width, double height, const Ref<Node>& icon) {
    const double side = Start::isPisti ? iconSize : largeIconSize;
    const auto button = make<MButtonIconSquare>(width, height);
    button->setIcon(icon, side, side);
    return button;
}
