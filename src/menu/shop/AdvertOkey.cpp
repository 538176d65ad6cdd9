#include "menu/shop/AdvertOkey.h"

#include "assets/Assets.h"
#include "engine/Runtime.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "lobby/GirisEkraniS.h"
#include "model/OurPlayer.h"
#include "settings/Deployment.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/screens/PanelSlots.h"

namespace {

// Design units
constexpr Size wideSize{1190, 620}, uprightSize{300, 530};
constexpr double top = 40, freeAbove = 80;
constexpr double headerTop = 290, headerSize = 24, smallestHeaderSize = 15;
/** `pistiHeaderShare` is the distance from the upper edge of the picture to Pişti's text, as a share of the
 * picture's height. `pistiHeaderSize` is the size of this text, which shrinks with the picture. */
constexpr double pistiHeaderShare = 482.0 / 1090, pistiHeaderSize = 12;
constexpr double headerMargin = 20, closeRise = 20;

/** The game that is advertised. In Okey this is always 101. In the other editions the server chooses it. */
Edition invitedGame() {
    return !Start::isOkey && C::show_advert_for_game == 1 ? Edition::okey : Edition::yuzbir;
}

const engine::TextureRef& picture() {
    if (Start::isOkey) return Assets::Ad101Horizontal;
    return invitedGame() == Edition::okey ? Assets::AdOkey : Assets::Ad101;
}

}  // namespace

void MainClassS::makeAdvertOkeyVisible() { panels().showOnce<AdvertOkey>(); }
void MainClassS::removeAdvertOkey() {
    const bool wasOpen = panels().remove<AdvertOkey>();
    if (wasOpen && Start::isOkey) panels().tell(&GirisEkraniS::requestRewardFromServer);
}

void AdvertOkey::initialize() {
    const Size design = Start::isOkey ? wideSize : uprightSize;
    const double shrunkBy = std::min(1.0, (stage()->height() - freeAbove) / design.height);
    const Size size{design.width * shrunkBy, design.height * shrunkBy};
    resizeTo(size);
    Panel::initialize();
    const auto button = add(make<MButton>(size.width, size.height));
    button->setPictures(picture(), picture());
    button->setName("advert");
    button->on(Event::triggered, this, [this] {
        openStorePage();
        end("WORKED");
    });
    addHeader(*button, shrunkBy);
    addCloseButton();
}

void AdvertOkey::addHeader(Container& picture, double shrunkBy) {
    const auto header = picture.add(
        Start::isPisti
            ? MStaticPlumo::getUbuntuLabel({.size = pistiHeaderSize * shrunkBy, .align = TextAlign::center})
            : MStaticPlumo::getShadowedLabel({.size = headerSize, .align = TextAlign::center}));
    header->setTouchable(false);
    header->setWidth(width() - 2 * headerMargin);
    header->moveTo({headerMargin, Start::isPisti ? std::round(height() * pistiHeaderShare) : headerTop});
    MStaticPlumo::setTextToLabel(header, C::show_advert_header);
    if (!Start::isPisti) MStaticPlumo::shrinkTextToFit(header, headerSize, smallestHeaderSize);
}

void AdvertOkey::addCloseButton() {
    const double side = Start::isPisti ? 40 : 60;
    const double beyondEdge = Start::isOkey ? side / 2 : side / 5;
    const auto closeButton = add(make<MButtonClose>(side, side));
    if (!Start::isOkey) closeButton->setPictures(Assets::close04, Assets::close05);
    closeButton->moveTo({std::round(width() - side + beyondEdge), -closeRise});
    closeButton->setName("close");
    closeButton->on(Event::triggered, this, [this] { end("EXITED"); });
}

void AdvertOkey::resizeNow(double stageWidth, double) {
    moveTo({std::round((stageWidth - width()) / 2), top});
    MStaticPlumo::dimScreenBehind(*this);
}

void AdvertOkey::openStorePage() {
    if (!Start::isAndroid()) return;
    const char* referrer = Start::isPisti  ? "&referrer=PistiInterstitial"
                           : Start::isOkey ? "&referrer=Okey"
                                           : "";
    engine::runtime().platform().openAddress(
        "market://details?id=" + Deployment::value(nameOf(invitedGame()), "store") + referrer);
}

void AdvertOkey::end(const char* how) {
    const std::string name = invitedGame() == Edition::okey ? "OKEYADVERT " : "101ADVERT ";
    screens().removeAdvertOkey();
    Start::logicClass->sendLogCommon(name + how + " FID:" + OurPlayer::us.facebookID);
}
