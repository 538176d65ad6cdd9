#include "menu/UstPanelS.h"

#include "assets/Assets.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "menu/UstPanelMenuS.h"
#include "menu/UstPanelMenuS2.h"
#include "menu/UstPanelSoundOptionsS.h"
#include "menu/account/UstPanelOptionsS.h"
#include "menu/shop/UstPanelMagazaS.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "settings/PersistentData.h"
#include "social/SocialPages.h"
#include "social/chat/PrivateChatManager.h"
#include "topbar/UstBilgiEkraniS.h"
#include "ui/MStaticPlumo.h"
#include "ui/StageGround.h"
#include "ui/buttons/MButtonIcon.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// Design units. The landscape frame holds the page, with an even rim around it.
constexpr Rectangle frameBox{256, 140, 984, 540};
constexpr double frameRim = 20;
constexpr double closeSide = 78, closeRight = 1240, closeTop = 40;
constexpr Size shortcutSize{41, 40};
constexpr double borderWidth = 2, leastBorder = 3;
constexpr double borderAlpha = 0.3;
constexpr double widthOfPistisCards = 340;

using Page = UstPanelS::Page;

template <SocialPage type>
Ref<SidePage> newPageOf(UstPanelS& panel) {
    return newSocialPage(panel, type);
}

/** The pages that there are, besides the menu. */
const struct {
    Page page;
    Ref<SidePage> (*make)(UstPanelS&);
} pages[] = {
    {Page::soundOptions, [](UstPanelS& panel) { return Ref<SidePage>(make<UstPanelSoundOptionsS>(panel)); }},
    {Page::accountOptions, [](UstPanelS& panel) { return Ref<SidePage>(make<UstPanelOptionsS>(panel)); }},
    {Page::store, [](UstPanelS& panel) { return Ref<SidePage>(make<UstPanelMagazaS>(panel)); }},
    {Page::friends, &newPageOf<SocialPage::friends>},
    {Page::friendRequests, &newPageOf<SocialPage::requests>},
    {Page::blockedPlayers, &newPageOf<SocialPage::blockedPlayers>},
};

auto findPage(Page page) {
    return std::ranges::find(pages, page, [](const auto& each) { return each.page; });
}

}  // namespace

UstPanelS::UstPanelS(const Ref<UstBilgiEkraniS>& topBar) : topBar(topBar) {
    if (Start::isHorizontalNewUI) panelWidth = frameBox.width - 2 * frameRim;
    on(Event::touched, this, &UstPanelS::raiseWhenPressed);
}

double UstPanelS::getPanelHeight(double stageHeight) {
    return Start::isHorizontalNewUI ? frameBox.height - 2 * frameRim
                                    : stageHeight - UstBilgiEkraniS::upperHeight;
}

void UstPanelS::raiseWhenPressed(Event& touch) {
    LogicClass::mainClass->makeComponentForemostIfTouchIsInBeganState(touch, this);
}

void UstPanelS::initialize() {
    stage()->on(Event::resize, this, &UstPanelS::resizeNow);
    if (Start::isHorizontalNewUI)
        addLandscapeGround();
    else
        addColumnGround();
    menu = add(make<UstPanelMenuS>(*this));
    resizeNow();
    if (!Start::isHorizontalNewUI) addShortcut();
}

void UstPanelS::addLandscapeGround() {
    background = add(make<Image>(getTex(Assets::bg4)));
    closeButton = add(make<MButtonClose>(closeSide, closeSide));
    closeButton->setName("close options");
    closeButton->on(Event::triggered, this, &UstPanelS::closePanel);
    frame = add(make<Image>(getTex(Assets::optFrame)));
    horizontalMenu = add(make<UstPanelMenuS2>(*this));
}

void UstPanelS::addColumnGround() {
    background = add(MStaticPlumo::getFlatImage(Assets::bg_white));
    border = add(MStaticPlumo::getFlatImage(Assets::bg_black));
    border->setAlpha(borderAlpha);
}

void UstPanelS::addShortcut() {
    const auto icon = MStaticPlumo::getIconButtonSquare(shortcutSize.width, shortcutSize.height,
                                                        make<Image>(getTex(Assets::menuIconWhite)));
    icon->setName("options");
    icon->setSeparatorColor(MButtonIcon::Separator::white);
    icon->relatedObject = Ref<Node>(this);
    if (topBar) topBar->addShortcutSymbol(icon);
}

void UstPanelS::resizeNow() {
    if (Start::isHorizontalNewUI)
        layoutLandscape();
    else
        layoutColumn();
    menu->resizeNow();
    if (otherPage) otherPage->resizeNow();
}

void UstPanelS::layoutLandscape() {
    using S = Start;
    const Size design{stage()->width() - 2 * S::paddingWidth, stage()->height() - 2 * S::paddingHeight};
    moveTo({S::paddingWidth, S::paddingHeight});
    resizeTo(design);
    placed(background, placeOfGround(screenAroundDesign()));
    closeButton->moveTo({closeRight + S::paddingWidth - closeButton->width(), closeTop - S::paddingHeight});
    frame->moveTo(frameBox.corner());
    frame->resizeTo(frameBox.size());
    panelX = frameBox.x + frameRim;
    panelY = frameBox.y + frameRim;
    horizontalMenu->resizeNow();
}

void UstPanelS::layoutColumn() {
    const double width = panelWidth, height = getPanelHeight(stage()->height());
    moveTo({0, UstBilgiEkraniS::upperHeight});
    background->resizeTo({width, height});
    border->setX(width);
    border->resizeTo({std::max(leastBorder, borderWidth), height});
    resizeTo({width + border->width(), height});
    MStaticPlumo::createDarkGlow(Ref<Control>(this));
}

void UstPanelS::openPanel() {
    setVisible(true);
    LogicClass::mainClass->makeForemostComponent(this);
}
void UstPanelS::closePanel() {
    setVisible(false);
    if (Start::logicClass) Start::logicClass->privateChatManager->sidePanelClosed();
}
/** On a wide stage Pişti's column leaves the cards of two players free, which lie round the middle. */
void UstPanelS::makeWay() {
    const auto& table = OurPlayer::activeTable;
    const bool leavesCardsFree = !Start::isHorizontalNewUI && table && table->seatCount() == 2 &&
                                 x() + width() <= (stage()->width() - widthOfPistisCards) / 2;
    if (isVisible() && !leavesCardsFree) closePanel();
}
void UstPanelS::visibilityTogglePanel() {
    if (isVisible())
        closePanel();
    else
        openPanel();
}

void UstPanelS::openFriendRequests() {
    if (!hasPage(Page::friendRequests)) return;
    constexpr int requestsTab = 2;
    if (horizontalMenu)
        horizontalMenu->buttonSocial_clicked_core(requestsTab);
    else
        openArkadaslikIstekleriPanel();
    openPanel();
}

bool UstPanelS::hasPage(Page page) { return page == Page::menu || findPage(page) != std::end(pages); }

void UstPanelS::showPage(Page page) {
    if (page == chosenPage || !hasPage(page)) return;
    chosenPage = page;
    if (otherPage) otherPage->dispose();
    menu->setVisible(page == Page::menu);
    if (page == Page::menu) return;
    otherPage = add(findPage(page)->make(*this));
    otherPage->resizeNow();
}

Ref<SidePage> UstPanelS::pageIfChosen(Page page) const {
    return page == chosenPage ? otherPage : Ref<SidePage>();
}

bool UstPanelS::isSignedIn() {
    return Start::logicClass && Start::logicClass->connectionEstablished &&
           PersistentData::getCurrentlyLoggedInAs() != -1;
}

void UstPanelS::updateStateDependentButtons() {
    menu->addRequiredButtons();
    if (horizontalMenu) horizontalMenu->refreshButtons();
}

void UstPanelS::menuEkraniCardButtonUpdate() { menu->updateCardButton(); }
