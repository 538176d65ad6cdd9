// The functions of the screen manager that show and remove notices and warnings.
#include "facades/MainClassS.h"
#include "ui/dialogs/UyariMesajiEkraniS.h"
#include "ui/notices/NotificationZoneS.h"
#include "ui/screens/FrontPanel.h"
#include "ui/screens/PanelSlots.h"
#include "ui/screens/ScreenEdges.h"

void MainClassS::uyariMesajiEkraninaYazVeOneGetir(const std::string& text, bool separate) {
    // Identifies the box for separate messages. This box shows its messages one after the other, each of them
    // until the player taps "Okay".
    struct SeparateWarning;
    if (const auto open = separate ? slots->get<UyariMesajiEkraniS, SeparateWarning>() : nullptr) {
        open->addNext(text);
        return slots->bringUp(open);  // the box may have been hidden when the connection was lost
    }
    const auto box = separate ? slots->addHidden<UyariMesajiEkraniS, SeparateWarning>()
                              : slots->showOnce<UyariMesajiEkraniS>();
    box->changeTextTo(text);
    slots->bringUp(box);
}

void MainClassS::removeWarningPanel(const Ref<UyariMesajiEkraniS>& box) {
    if (!box || box->showNext()) return;
    box->dispose();
    // Puts the cursor back into the panel, so that the player can correct the input at once.
    const auto panel = frontPanelIn(*this);
    giveCursorTo(panel ? Ref<Node>(panel) : slots->find<BaglanmaEkraniS>());
}

void MainClassS::makeNotificationZoneVisible(const std::string& text) {
    slots->showOnce<NotificationZoneS>()->setTextAndAnimate(text);
}
void MainClassS::removeNotificationZone() { slots->remove<NotificationZoneS>(); }

void MainClassS::makeLoginNotificationZoneVisible(const std::string& text) {
    slots->showOnce<NotificationZoneS, LoginNotice>(true)->setTextAndAnimate(text);
}
void MainClassS::removeLoginNotificationZone() { slots->remove<LoginNotice>(); }

void MainClassS::makeScreenBottomBlackMakerVisible() { slots->showOnce<ScreenBottomBlackMaker>(); }
void MainClassS::makeScreenBorderShowerVisible() { slots->showOnce<ScreenBorderShowerS>(); }
void MainClassS::removeScreenBorderShower() { slots->remove<ScreenBorderShowerS>(); }
