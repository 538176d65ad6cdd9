#include "menu/PistiSidePanel.h"

#include "assets/Assets.h"
#include "menu/PistiMenu.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "topbar/UstBilgiEkraniS.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonIcon.h"

namespace {

// Design units
constexpr double pageWidth = 300, borderWidth = 3;
constexpr double borderAlpha = 0.3;
constexpr Size shortcutSize{41, 40};
constexpr double widthOfCards = 340;

}  // namespace

void PistiSidePanel::initialize() {
    background = add(MStaticPlumo::getFlatImage(Assets::bg_white));
    border = add(MStaticPlumo::getFlatImage(Assets::bg_black));
    border->setAlpha(borderAlpha);
    addMenu(make<PistiMenu>(*this));
    addShortcut();
}

void PistiSidePanel::addShortcut() {
    const auto icon = MStaticPlumo::getIconButtonSquare(shortcutSize.width, shortcutSize.height,
                                                        make<Image>(getTex(Assets::menuIconWhite)));
    icon->setName("options");
    icon->setSeparatorColor(MButtonIcon::Separator::white);
    icon->relatedObject = Ref<Node>(this);
    if (topBar) topBar->addShortcutSymbol(icon);
}

void PistiSidePanel::place() {
    panelWidth = pageWidth;
    panelHeight = stage()->height() - UstBilgiEkraniS::upperHeight;
    moveTo({0, UstBilgiEkraniS::upperHeight});
    background->resizeTo({panelWidth, panelHeight});
    border->setX(panelWidth);
    border->resizeTo({borderWidth, panelHeight});
    resizeTo({panelWidth + border->width(), panelHeight});
    MStaticPlumo::createDarkGlow(*this);
}

/** Closes the panel when a game begins. The panel stays open if two players play and the stage is so wide
 * that the panel doesn't cover their cards. */
void PistiSidePanel::makeWay() {
    const auto& table = OurPlayer::activeTable;
    const bool leavesCardsFree =
        table && table->seatCount() == 2 && x() + width() <= (stage()->width() - widthOfCards) / 2;
    if (!leavesCardsFree) UstPanelS::makeWay();
}
