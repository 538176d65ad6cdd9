#include "signin/SignInView.h"

#include "facades/C.h"
#include "session/FacebookMagneto.h"
#include "signin/BaglanmaEkraniS.h"
#include "signin/EmailSignIn.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/MTextArea.h"
#include "ui/buttons/MButtonVariants.h"

namespace {
// In design units: the picture at the left of a button, and the space for the button's text
constexpr double markSize = 42, markLeft = 14, labelLeft = 54, labelRight = 12;
}  // namespace

void SignInView::addLines() { textContainer = add(make<MTextArea>()); }

void SignInView::addEmailForm() {
    emailSignIn = add(make<EmailSignIn>());
    emailSignIn->setVisible(false);
}

void SignInView::addWays(Size size) {
    using Screen = BaglanmaEkraniS;
    const auto [width, height] = size;
    emailLoginButton =
        addWay(make<MButtonRed>(width, height), Assets::loginMarkEmail, &Screen::emailLoginButton_click);
    facebookLoginButton =
        addWay(make<MButtonBlue>(width, height), Assets::loginMarkSocial, &Screen::facebookLoginButton_click);
    guestLoginButton =
        addWay(make<MButtonGreen>(width, height), Assets::loginMarkGuest, &Screen::guestLoginButton_click);
    if (C::canAddAppleLoginButton && Start::isIOS()) {
        appleLoginButton = addWay(make<MButtonBlue>(width, height), nullptr, &Screen::appleLoginButton_click);
        dressAppleWay(*appleLoginButton);
    }
    reconnectButton = addWay(make<MButtonBlue>(width, height), nullptr, &Screen::facebookLoginButton_click);
}

Ref<MButton> SignInView::addWay(const Ref<MButton>& button, const engine::TextureRef& mark, Click click) {
    dressWay(*button);
    button->on(Event::triggered, &screen, click);
    if (mark) {
        button->setLabelSpecialWidth(button->width() - (labelLeft + labelRight));
        button->setLabelHorizontalCenter(labelLeft);
    }
    add(button);
    if (mark) addPicture(*button, mark, {markLeft, markLeft, markSize, markSize});
    return button;
}

bool SignInView::isOffered(const Ref<MButton>& way) const {
    return way && (way != facebookLoginButton || FacebookMagneto::hasProvider());
}

void SignInView::showButtons(bool areWays, bool isReconnect) {
    for (const auto& way : {emailLoginButton, facebookLoginButton, guestLoginButton, appleLoginButton})
        if (way) way->setVisible(areWays && isOffered(way));
    reconnectButton->setVisible(isReconnect);
}

void SignInView::writeTexts() {
    emailLoginButton->setText(Storage::getValue("LoginEmail"));
    facebookLoginButton->setText(Storage::getValue("LoginFB"));
    guestLoginButton->setText(Storage::getValue("LoginGuest"));
    if (appleLoginButton) appleLoginButton->setText(Storage::getValue("LoginApple"));
    reconnectButton->setText(Storage::getValue("Reconnect"));
}
