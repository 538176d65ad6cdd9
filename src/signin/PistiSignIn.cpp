#include "signin/PistiSignIn.h"

#include "signin/EmailSignIn.h"
#include "topbar/UstBilgiEkraniS.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/MTextArea.h"
#include "ui/buttons/MButton.h"
#include "ui/pieces/CardPictures.h"

namespace {

// Design units
constexpr Size waySize{300, 45};
/** Middle of the first button above that of the screen. */
constexpr double firstWayRise = 50;
/** The four jacks: in Pişti each of them takes whatever lies there. */
constexpr int jackTypes[] = {Card::typeSpades, Card::typeHearts, Card::typeClubs, Card::typeDiamonds};
constexpr int jack = 11;
constexpr Size cardSize{117, 157};
constexpr double cardTurn = 0.18, cardsAboveWays = 40;
/** From their upper edge to the point about which they turn, in heights of a card. */
constexpr double fanRadius = 2.1;

}  // namespace

void PistiSignIn::initialize() {
    addLines();
    bottomBar = add(make<NavyBar>(NavyBar::GoldLine::atTop));
    addCards();
    addWays(waySize);
    addEmailForm();
}

void PistiSignIn::addCards() {
    cards = add(make<Container>());
    cards->setTouchable(false);
    constexpr double middle = (std::size(jackTypes) - 1) / 2.0;
    for (std::size_t i = 0; i < std::size(jackTypes); ++i) {
        const Card shown(jackTypes[i], jack);
        const auto card = cards->add(make<Image>(getTex(CardPictures::of(shown, false, false))));
        card->resizeTo(inWholeUnits(cardSize));
        card->setPivot({card->ownWidth() / 2, card->ownHeight() * fanRadius});
        card->setRotation((double(i) - middle) * cardTurn);
    }
}

void PistiSignIn::dressAppleWay(MButton& button) {
    button.setPictures(Assets::apple_signin_up, Assets::apple_signin_down);
}

void PistiSignIn::linesChanged() {
    // The paper is only as long as what stands on it.
    const double room = bottomBar->y() - textContainer->y();
    const double paper = std::min(room, textContainer->heightOfLines());
    textContainer->resizeNow(width(), paper);
    const double cardsTop = cards->y() - cardSize.height * fanRadius;
    cards->setVisible(textContainer->y() + paper <= cardsTop);
}

void PistiSignIn::resizeNow() {
    const Size size{stage()->width(), stage()->height()};
    resizeTo(size);
    writeTexts();
    const double bar = UstBilgiEkraniS::upperHeight, padding = UstBilgiEkraniS::padding;
    bottomBar->resizeTo({size.width, bar});
    bottomBar->setY(size.height - bar);
    const Size between{size.width, size.height - 2 * bar};
    textContainer->setY(bar);
    textContainer->resizeNow(between.width, between.height);
    emailSignIn->setY(bar);
    emailSignIn->resizeNow(between);

    double top = std::round((size.height - facebookLoginButton->height()) / 2) - firstWayRise;
    const auto place = [&](const Ref<MButton>& button) {
        button->moveTo({std::round((size.width - button->width()) / 2), top});
    };
    place(reconnectButton);
    // They are placed by the point about which they turn.
    cards->moveTo({size.width / 2, top - Start::sV(cardsAboveWays + cardSize.height * (1 - fanRadius))});
    for (const auto& button : {facebookLoginButton, emailLoginButton, guestLoginButton, appleLoginButton}) {
        if (!isOffered(button)) continue;
        place(button);
        top += button->height() + padding;
    }
}
