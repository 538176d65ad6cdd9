#include "lobby/BaglanmaEkraniS.h"

#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "settings/PersistentData.h"
#include "texts/Storage.h"
#include "ui/MButtonVariants.h"
#include "ui/MStaticPlumo.h"
#include "ui/PanelSlots.h"

namespace {

constexpr std::size_t mostLines = 6;

// Design units
constexpr Size buttonSize{320, 60}, inputSize{320, 50};
constexpr double gap = 15, statusSize = 18, statusMargin = 40;

}  // namespace

Ref<MainScreen> MainClassS::newBaglanmaEkrani() { return make<BaglanmaEkraniS>(); }
MainClassS::Ref<BaglanmaEkraniS> MainClassS::getBaglanmaEkrani() { return panels().get<BaglanmaEkraniS>(); }

void BaglanmaEkraniS::addNewLine(const std::string& text) {
    textLinesToAdd.push_back(text);
    while (textLinesToAdd.size() > mostLines) textLinesToAdd.pop_front();
    triggerRefreshView();
    if (Start::isHorizontalNewUI && LogicClass::mainClass)
        LogicClass::mainClass->makeLoginNotificationZoneVisible(text);
}

void BaglanmaEkraniS::clearAllLines() {
    textLinesToAdd.clear();
    triggerRefreshView();
}

void BaglanmaEkraniS::updateStateDependentButtons() {
    const bool isSaved = PersistentData::getCurrentlyLoggedInAs() != -1;
    const bool wasLost = Start::logicClass && Start::logicClass->disconnectedOnce;
    buttonState = !isSaved ? Buttons::loginWays : wasLost ? Buttons::reconnect : Buttons::none;
    triggerRefreshView();
}

void BaglanmaEkraniS::triggerRefreshView() {
    if (INSTANCE) INSTANCE->refreshView();
}

void BaglanmaEkraniS::initialize() {
    status = add(MStaticPlumo::getUbuntuLabel(Start::sV(statusSize), engine::white, TextAlign::center));
    const auto button = [this](const Ref<MButton>& made, void (BaglanmaEkraniS::*click)()) {
        made->on(Event::triggered, this, click);
        return add(made);
    };
    const auto [width, height] = buttonSize;
    facebookLoginButton =
        button(make<MButtonBlue>(width, height), &BaglanmaEkraniS::facebookLoginButton_click);
    emailLoginButton = button(make<MButtonRed>(width, height), &BaglanmaEkraniS::emailLoginButton_click);
    guestLoginButton = button(make<MButtonGreen>(width, height), &BaglanmaEkraniS::guestLoginButton_click);
    for (Ref<TextInput>* input : {&addressInput, &passwordInput})
        *input = add(MStaticPlumo::getTextInput(Start::sV(inputSize.width), Start::sV(inputSize.height)));
    addressInput->setName("e-mail address");
    passwordInput->setName("password");
    passwordInput->setDisplayAsPassword(true);
    okayButton = button(make<MButtonGreen>(width, height), &BaglanmaEkraniS::inputEnteringOkayButton_clicked);

    INSTANCE = this;
    stage()->on(Event::resize, this, &BaglanmaEkraniS::resizeNow);
    resizeNow();
}

void BaglanmaEkraniS::onDispose() {
    if (INSTANCE == this) INSTANCE = nullptr;
    MainScreen::onDispose();
}

void BaglanmaEkraniS::resizeNow() {
    resizeTo({stage()->width(), stage()->height()});
    emailLoginButton->setText(Storage::getValue("LoginEmail"));
    guestLoginButton->setText(Storage::getValue("LoginGuest"));
    okayButton->setText(Storage::getValue("Okay"));
    refreshView();
}

void BaglanmaEkraniS::refreshView() {
    const bool isChoosing = buttonState == Buttons::loginWays;
    facebookLoginButton->setText(Storage::getValue(isChoosing ? "LoginFB" : "Reconnect"));
    facebookLoginButton->setVisible(!isEnteringEmail && buttonState != Buttons::none);
    emailLoginButton->setVisible(!isEnteringEmail && isChoosing);
    guestLoginButton->setVisible(!isEnteringEmail && isChoosing);
    for (const Ref<Node>& part : {Ref<Node>(addressInput), Ref<Node>(passwordInput), Ref<Node>(okayButton)})
        part->setVisible(isEnteringEmail && isChoosing);

    std::string text;
    for (const std::string& line : textLinesToAdd) text += line + "\n";
    MStaticPlumo::setTextToLabel(status, text);
    status->moveTo({(width() - status->width()) / 2, Start::paddingHeight + Start::sV(statusMargin)});

    double top = height() / 2 - Start::sV(buttonSize.height);
    for (Node* child : allChildren()) {
        if (child == status.get() || !child->isVisible()) continue;
        child->moveTo({(width() - child->width()) / 2, top});
        top += child->height() + Start::sV(gap);
    }
}

void BaglanmaEkraniS::facebookLoginButton_click() {
    clearAllLines();
    Start::logicClass->loginWayPressed(LogicClass::loginWithFacebook);
}

void BaglanmaEkraniS::guestLoginButton_click() {
    clearAllLines();
    Start::logicClass->initGuestLogin();
}

void BaglanmaEkraniS::emailLoginButton_click() {
    clearAllLines();
    isEnteringEmail = true;
    refreshView();
}

void BaglanmaEkraniS::inputEnteringOkayButton_clicked() {
    if (!Tools::isValidEmail(addressInput->text()))
        return LogicClass::mainClass->uyariMesajiEkraninaYazVeOneGetir(Storage::getValue("EmailInv"));
    isEnteringEmail = false;
    Start::logicClass->initEmailLogin(addressInput->text(), passwordInput->text());
}
