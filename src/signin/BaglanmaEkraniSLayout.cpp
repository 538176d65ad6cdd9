// Building the connection screen, and giving everything its place.
#include "assets/Assets.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "signin/BaglanmaEkraniS.h"
#include "signin/EmailSignIn.h"
#include "texts/Storage.h"
#include "topbar/UstBilgiEkraniS.h"
#include "ui/MStaticPlumo.h"
#include "ui/MTextArea.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/pieces/CardPictures.h"
#include "ui/screens/LoadingScreen.h"

namespace {

// Design units
constexpr Size designArea{1280, 720};
constexpr Size landscapeWay{320, 75}, uprightWay{300, 45};
constexpr double landscapeGap = 20, waysBottom = 67;
// Four ways are as wide as the design area and a little more: so much narrower they get on narrow screens.
constexpr double tightGap = 10, tightGuestWidth = 300, tightMargin = 30;
constexpr double markSize = 42, markLeft = 14, labelLeft = 54, labelRight = 12;
constexpr double appleLabelShift = 15;
/** The lower edge of a button belongs to its depth: texts stand in the middle of its face. */
constexpr double faceShift = -3;
constexpr Rectangle emailPlace{340, 180, 600, 360};
constexpr double iconSize = 78, iconTop = 40, iconRight = 40;
/** Middle of the first button above that of an upright screen. */
constexpr double firstWayRise = 50;
/** The four jacks: in Pişti each of them takes whatever lies there. */
constexpr int jackTypes[] = {Card::typeSpades, Card::typeHearts, Card::typeClubs, Card::typeDiamonds};
constexpr int jack = 11;
constexpr Size cardSize{117, 157};
constexpr double cardTurn = 0.18, cardsAboveWays = 40;
/** From their upper edge to the point about which they turn, in heights of a card. */
constexpr double fanRadius = 2.1;
/** Gives texts of 22 design units. */
constexpr int wayText = 13;

}  // namespace

void BaglanmaEkraniS::initialize() {
    buildParts();
    INSTANCE = this;
    stage()->on(Event::resize, this, &BaglanmaEkraniS::resizeNow);
    resizeNow();
}

void BaglanmaEkraniS::buildParts() {
    builtScale = Start::scaleFactor;
    if (Start::isHorizontalNewUI) {
        moveTo({Start::paddingWidth, Start::paddingHeight});
        setScale(1);
        add(make<LoadingScreen>());
    }
    addStatusLines();
    addLoginButtons();
    if (Start::isHorizontalNewUI) addOptionsButton();
    emailSignIn = add(make<EmailSignIn>());
    emailSignIn->setVisible(false);
}

void BaglanmaEkraniS::addStatusLines() {
    textContainer = add(make<MTextArea>());
    bottomBar = add(MStaticPlumo::getFlatImage(Assets::ubea));
    textContainer->setVisible(Start::isPisti);
    bottomBar->setVisible(Start::isPisti);
    if (Start::isPisti) addCards();
}

void BaglanmaEkraniS::addCards() {
    cards = add(make<Container>());
    cards->setTouchable(false);
    constexpr double middle = (std::size(jackTypes) - 1) / 2.0;
    for (std::size_t i = 0; i < std::size(jackTypes); ++i) {
        const Card shown(jackTypes[i], jack);
        const auto card = cards->add(make<Image>(getTex(CardPictures::of(shown, false, false))));
        card->resizeTo({Start::sV(cardSize.width), Start::sV(cardSize.height)});
        card->setPivot({card->ownWidth() / 2, card->ownHeight() * fanRadius});
        card->setRotation((double(i) - middle) * cardTurn);
    }
}

template <class Kind>
Ref<MButton> BaglanmaEkraniS::addWay(const engine::TextureRef& mark, void (BaglanmaEkraniS::*click)()) {
    const Size size = Start::isHorizontalNewUI ? landscapeWay : uprightWay;
    const auto button = make<Kind>(size.width, size.height);
    if (Start::isHorizontalNewUI) {
        button->setLabelFontSize(wayText);
        button->setLabelVerticalCenter(Start::sV(faceShift));
    }
    if (mark) {
        const double room = size.width - labelLeft - labelRight;
        button->setLabelSpecialWidth(Start::sV(room));
        button->setLabelHorizontalCenter(Start::sV(labelLeft));
    }
    button->on(Event::triggered, this, click);
    add(button);
    if (mark) {
        const auto picture = button->add(make<Image>(getTex(mark)));
        picture->resizeTo({Start::sV(markSize), Start::sV(markSize)});
        picture->moveTo({Start::sV(markLeft), Start::sV(markLeft)});
    }
    return button;
}

void BaglanmaEkraniS::addLoginButtons() {
    using Screen = BaglanmaEkraniS;
    emailLoginButton = addWay<MButtonRed>(Assets::loginMarkEmail, &Screen::emailLoginButton_click);
    facebookLoginButton = addWay<MButtonBlue>(Assets::loginMarkSocial, &Screen::facebookLoginButton_click);
    guestLoginButton = addWay<MButtonGreen>(Assets::loginMarkGuest, &Screen::guestLoginButton_click);
    if (C::canAddAppleLoginButton && Start::isIOS()) appleLoginButton = addAppleWay();
    reconnectButton = addWay<MButtonBlue>(nullptr, &Screen::facebookLoginButton_click);
}

Ref<MButton> BaglanmaEkraniS::addAppleWay() {
    const Size size = Start::isHorizontalNewUI ? landscapeWay : uprightWay;
    const auto button = make<MButtonBlue>(size.width, size.height);
    if (Start::isHorizontalNewUI) {
        button->setLabelFontSize(wayText);
        button->setLabelVerticalCenter(Start::sV(faceShift));
        button->setLabelHorizontalCenter(Start::sV(appleLabelShift));
        button->setLabelColor(engine::black);
        button->setLabelShadowEnabled(false);
    }
    button->on(Event::triggered, this, &BaglanmaEkraniS::appleLoginButton_click);
    add(button);
    if (Start::isHorizontalNewUI)
        button->setPictures(Assets::apple_up, Assets::apple_down);
    else
        button->setPictures(Assets::apple_signin_up, Assets::apple_signin_down);
    return button;
}

void BaglanmaEkraniS::addOptionsButton() {
    optionsButton = add(make<MButton>(iconSize, iconSize));
    optionsButton->setName("options");
    optionsButton->setPictures(Assets::settings_up, Assets::settings_down);
    optionsButton->on(Event::triggered, this, &BaglanmaEkraniS::optionsButton_clicked);
}

std::vector<Ref<MButton>> BaglanmaEkraniS::loginWays() const {
    std::vector<Ref<MButton>> ways{emailLoginButton, facebookLoginButton, guestLoginButton};
    if (appleLoginButton) ways.push_back(appleLoginButton);
    return ways;
}

void BaglanmaEkraniS::resizeNow() {
    // Texts and pictures were made for one scale. A form that is being filled in is only zoomed to the new
    // one.
    if (Start::isHorizontalNewUI && Start::scaleFactor != builtScale && !emailSignIn->isVisible()) {
        keepLines();
        disposeChildren();
        buildParts();
    }
    if (Start::isHorizontalNewUI)
        layOutLandscape();
    else
        layOutUpright();
    refreshView();
}

void BaglanmaEkraniS::layOutLandscape() {
    setScale(Start::scaleFactor / builtScale);
    moveTo({Start::paddingWidth, Start::paddingHeight});
    LogicClass::mainClass->makeScreenBottomBlackMakerVisible();
    const double margin = Start::paddingWidth / scale();
    const auto units = [this](double length) { return std::round(length * builtScale); };
    optionsButton->moveTo({units(designArea.width - iconRight - iconSize) + margin, units(iconTop)});
    if (scale() != 1) return;

    writeTexts();
    emailSignIn->moveTo({units(emailPlace.x), units(emailPlace.y)});
    emailSignIn->resizeNow({units(emailPlace.width), units(emailPlace.height)});

    const bool isTight = appleLoginButton && margin < units(tightMargin);
    const double gap = units(isTight ? tightGap : landscapeGap);
    guestLoginButton->setNewSize(isTight ? tightGuestWidth : landscapeWay.width, landscapeWay.height);
    const auto placeRow = [&](const std::vector<Ref<MButton>>& row) {
        double width = -gap;
        for (const Ref<MButton>& button : row) width += button->width() + gap;
        double left = std::round((units(designArea.width) - width) / 2);
        for (const Ref<MButton>& button : row) {
            button->moveTo({left, units(designArea.height - waysBottom) - button->height()});
            left += button->width() + gap;
        }
    };
    placeRow(loginWays());
    placeRow({reconnectButton});
}

void BaglanmaEkraniS::layOutUpright() {
    const Size size{stage()->width(), stage()->height()};
    resizeTo(size);
    writeTexts();
    const double bar = Start::sV(UstBilgiEkraniS::upperHeight), padding = Start::sV(UstBilgiEkraniS::padding);
    bottomBar->resizeTo({size.width, bar});
    bottomBar->setY(size.height - bar);
    const Size between{size.width, size.height - 2 * bar};
    textContainer->setY(bar);
    textContainer->resizeNow(between.width, between.height);
    emailSignIn->setY(bar);
    emailSignIn->resizeNow(between);

    double top = std::round((size.height - facebookLoginButton->height()) / 2) - Start::sV(firstWayRise);
    const auto place = [&](const Ref<MButton>& button) {
        button->moveTo({std::round((size.width - button->width()) / 2), top});
    };
    place(reconnectButton);
    // They are placed by the point about which they turn.
    cards->moveTo({size.width / 2, top - Start::sV(cardsAboveWays + cardSize.height * (1 - fanRadius))});
    for (const Ref<MButton>& button :
         {facebookLoginButton, emailLoginButton, guestLoginButton, appleLoginButton}) {
        if (!button) continue;
        place(button);
        top += button->height() + padding;
    }
}

void BaglanmaEkraniS::writeTexts() {
    emailLoginButton->setText(Storage::getValue("LoginEmail"));
    facebookLoginButton->setText(Storage::getValue("LoginFB"));
    guestLoginButton->setText(Storage::getValue("LoginGuest"));
    if (appleLoginButton) appleLoginButton->setText(Storage::getValue("LoginApple"));
    reconnectButton->setText(Storage::getValue("Reconnect"));
}
