#include "signin/BaglanmaEkraniS.h"

#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "menu/UstPanelS.h"
#include "settings/PersistentData.h"
#include "signin/EmailSignIn.h"
#include "signin/LandscapeSignIn.h"
#include "signin/PistiSignIn.h"
#include "texts/Storage.h"
#include "ui/MTextArea.h"
#include "ui/dialogs/Question.h"
#include "ui/screens/PanelSlots.h"

namespace {
/** The largest number of messages that are kept until the connection screen can show them. */
constexpr std::size_t mostLines = 6;
}  // namespace

Ref<MainScreen> MainClassS::newBaglanmaEkrani() { return make<BaglanmaEkraniS>(); }
MainClassS::Ref<BaglanmaEkraniS> MainClassS::getBaglanmaEkrani() { return panels().get<BaglanmaEkraniS>(); }
void MainClassS::requestPasswordReset() { panels().tell(&BaglanmaEkraniS::requestPasswordResetFromServer); }

void BaglanmaEkraniS::initialize() {
    view = add(Start::isPisti ? Ref<SignInView>(make<PistiSignIn>(*this)) : make<LandscapeSignIn>(*this));
    INSTANCE = this;
    // Loads the lobby's pictures at the first touch of the screen, because the lobby may be needed
    // soon after it.
    on(Event::touched, this, [this](const Event& event) {
        if (event.touch(this, TouchPhase::began)) screens().readGirisEkraniAhead();
    });
    stage()->on(Event::resize, this, &BaglanmaEkraniS::resizeNow);
    resizeNow();
}

void BaglanmaEkraniS::resizeNow() {
    if (Start::isHorizontalNewUI) {
        moveTo({Start::paddingWidth, Start::paddingHeight});
        screens().makeScreenBottomBlackMakerVisible();
    }
    view->resizeNow();
    refreshView();
}

// ---- Messages and changes from the session

void BaglanmaEkraniS::addNewLine(const std::string& text) {
    textLinesToAdd.push_back(text);
    while (textLinesToAdd.size() > mostLines) textLinesToAdd.pop_front();
    triggerRefreshView();
    if (Start::isHorizontalNewUI && LogicClass::mainClass) screens().makeLoginNotificationZoneVisible(text);
}

void BaglanmaEkraniS::clearAllLines() {
    textLinesCleanAll = true;
    textLinesToAdd.clear();
    triggerRefreshView();
    if (LogicClass::mainClass) screens().removeLoginNotificationZone();
}

void BaglanmaEkraniS::updateStateDependentButtons() {
    const bool isSaved = PersistentData::getCurrentlyLoggedInAs() != -1;
    const bool wasLost = Start::logicClass && Start::logicClass->disconnectedOnce;
    buttonState = !isSaved ? Buttons::loginWays : wasLost ? Buttons::reconnect : Buttons::none;
    triggerRefreshView();
}

void BaglanmaEkraniS::yenidenBaglanButonunuGoster() {
    updateStateDependentButtons();
    if (INSTANCE) INSTANCE->view->email()->loginEnded();
}

void BaglanmaEkraniS::triggerRefreshView() {
    if (INSTANCE) INSTANCE->refreshView();
}

void BaglanmaEkraniS::refreshView() {
    view->showButtons(buttonState == Buttons::loginWays, buttonState == Buttons::reconnect);
    if (std::exchange(textLinesCleanAll, false)) view->lines()->clearText();
    for (const std::string& line : std::exchange(textLinesToAdd, {})) view->lines()->addText(line);
    view->linesChanged();
}

void BaglanmaEkraniS::keepLines() {
    const auto shown = view->lines()->getTextsInArray();
    textLinesToAdd.assign(shown.begin(), shown.end());
    textLinesCleanAll = false;
}

void BaglanmaEkraniS::onDispose() {
    if (INSTANCE == this) {
        INSTANCE = nullptr;
        keepLines();
    }
    MainScreen::onDispose();
}

// ---- The player's choices

void BaglanmaEkraniS::forgetEarlierChoice() {
    clearAllLines();
    view->email()->close();
}

void BaglanmaEkraniS::facebookLoginButton_click() {
    forgetEarlierChoice();
    Start::logicClass->loginWayPressed(LogicClass::loginWithFacebook);
}

void BaglanmaEkraniS::guestLoginButton_click() {
    forgetEarlierChoice();
    if (PersistentData::isDeviceidKept()) return Start::logicClass->initGuestLogin();
    ask<struct GuestNotKept>(
        {.text = Storage::getValue("GuestNotKept"), .yes = "OkayCon", .no = "Cancel", .onYes = [] {
             Start::logicClass->initGuestLogin();
         }});
}

void BaglanmaEkraniS::appleLoginButton_click() {
    forgetEarlierChoice();
    Start::logicClass->initAppleLogin();
}

void BaglanmaEkraniS::emailLoginButton_click() {
    clearAllLines();
    // A login that is still running is cancelled; otherwise the lobby could open while the player types.
    Start::logicClass->giveUpLogin();
    view->email()->open();
}

void BaglanmaEkraniS::optionsButton_clicked() { screens().getUstPanel()->openPanel(); }

void BaglanmaEkraniS::requestPasswordResetFromServer() { view->email()->requestPasswordResetFromServer(); }
