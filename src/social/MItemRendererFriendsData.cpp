#include "social/MItemRendererFriendsData.h"

#include "facades/LogicClass.h"
#include "menu/UstPanelS.h"
#include "model/Player.h"
#include "social/ArkadasData.h"
#include "social/PacketRequesting.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/players/KisiResimGostericiS.h"

namespace {

// Design units, from the row's corner
struct Places {
    double rowHeight;
    Rectangle avatar;
    double nameLeft, textEnd;
    FittedText::Place online;
    /** The second one stands at the right edge, the first left of it. */
    Rectangle firstButton, secondButton;
};
constexpr Places landscape{
    90, {54, 16, 52, 52}, 125, 455, {325, 42, 130}, {469, 12, 210, 60}, {684, 12, 210, 60}};
constexpr Places pisti{50, {5, 5, 40, 40}, 52, 155, {52, 35, 100}, {160, 0, 70, 50}, {230, 0, 70, 50}};
constexpr Rectangle landscapeFrame{50, 12, 60, 60};
constexpr double textGap = 10;
constexpr double lineHeight = 5, lineMargin = 50, pistiLineAlpha = 0.2;

// What Pişti's texts tell by their colour
constexpr Color blue = 0x17406D, green = 0x1E8A3C, red = 0xC22F36;
constexpr Color onlineGreen = 0x33CC66, offlineRed = 0xFF0000;

const Places& placesInUse() { return Start::isPisti ? pisti : landscape; }

}  // namespace

MItemRendererFriendsData::MItemRendererFriendsData(SocialPage type) : type(type) {
    resizeTo(inPixels(Size{UstPanelS::panelWidth, placesInUse().rowHeight}));
}

void MItemRendererFriendsData::initialize() {
    ListRow::initialize();
    const Places& places = placesInUse();
    avatar =
        add(make<KisiResimGostericiS>(Start::sV(places.avatar.width), Start::sV(places.avatar.height), true));
    avatar->moveTo(inPixels(Point{places.avatar.x, places.avatar.y}));
    if (!Start::isPisti) {
        avatar->addRoundishMask(KisiResimGostericiS::octagon);
        addPicture(*this, Assets::mprofileImgFrame, landscapeFrame);
    }

    using Row = MItemRendererFriendsData;
    const Rectangle& first = places.firstButton;
    const Rectangle& second = places.secondButton;
    if (type == SocialPage::friends)
        addAction({"View", blue, &Row::view, {}}, Start::isPisti ? second : first);
    if (type == SocialPage::blockedPlayers)
        addAction({"Unblock", red, &Row::unblock, {}},
                  Start::isPisti ? Rectangle{first.x, first.y, 2 * first.width, first.height} : first);
    if (type == SocialPage::requests) {
        addAction({"Accept", green, &Row::accept, {}}, first);
        addAction({"Deny", red, &Row::deny, {}}, second);
    }
    addTexts(places.textEnd);
    addLine();
}

void MItemRendererFriendsData::addTexts(double end) {
    const Places& places = placesInUse();
    const bool hasState = type == SocialPage::friends;
    const FittedText::Look look{
        .sizes = Start::isPisti ? std::vector<double>{14, 12} : std::vector<double>{22, 18},
        .color = Start::isPisti ? engine::black : engine::white,
        .align = TextAlign::left,
        .hasShadow = !Start::isPisti};
    // The state stands below the name in Pişti, and beside it elsewhere.
    const double nameEnd = hasState && !Start::isPisti ? places.online.left - textGap : end;
    const double nameMiddle = hasState && Start::isPisti ? places.rowHeight - places.online.middle
                              : Start::isPisti           ? places.rowHeight / 2
                                                         : places.online.middle;
    nameLabel = FittedText(*this, {places.nameLeft, nameMiddle, nameEnd - places.nameLeft}, look);
    if (hasState) onlineLabel = FittedText(*this, places.online, look);
}

void MItemRendererFriendsData::addAction(Action action, const Rectangle& place) {
    if (Start::isPisti)
        action.button = make<MButtonText>(place.width, place.height);
    else
        action.button = make<MButtonBlue>(place.width, place.height);
    if (Start::isPisti) action.button->setLabelColor(action.color);
    add(action.button)->moveTo(inPixels(Point{place.x, place.y}));
    action.button->on(Event::triggered, this, [this, act = action.act] {
        if (data<ArkadasData>()) (this->*act)();
    });
    actions.push_back(action);
}

void MItemRendererFriendsData::addLine() {
    const double width = UstPanelS::panelWidth, bottom = placesInUse().rowHeight;
    if (!Start::isPisti) {
        addPicture(*this, Assets::splitLine,
                   {lineMargin, bottom - lineHeight, width - 2 * lineMargin, lineHeight});
        return;
    }
    const auto line = add(MStaticPlumo::getFlatImage(Assets::bg_black));
    line->resizeTo({Start::sV(width), 1});
    line->setY(Start::sV(bottom) - 1);
    line->setAlpha(pistiLineAlpha);
}

void MItemRendererFriendsData::commitData() {
    const auto record = data<ArkadasData>();
    if (!record) return;
    const auto player = record->createPlayerFromCurrentData();
    if (type != SocialPage::blockedPlayers) player->makeCanShowProfileTrue();
    avatar->loadPlayerAvatar(player, KisiResimGostericiS::avatarSizeSquare);
    nameLabel.show(player->facebookName);
    if (!record->nameClientSideRecevied) record->requestName();

    if (type == SocialPage::friends) {
        if (Start::isPisti) onlineLabel.setColor(record->isOnline ? onlineGreen : offlineRed);
        onlineLabel.show(Storage::getValue(record->isOnline ? "Online" : "Offline"));
    }
    for (const Action& action : actions) action.button->setText(Storage::getValue(action.textKey));
}

// What players do. The server answers with a new list, and until then the button says so.
// ----------------------------

void MItemRendererFriendsData::view() {
    Start::logicClass->openPrivateChatWith(data<ArkadasData>()->createPlayerFromCurrentData());
}

void MItemRendererFriendsData::accept() {
    PacketRequesting::sendAnswerToFriendshipRequest(true, *data<ArkadasData>());
    actions[0].button->setText(Storage::getValue("Processing"));
}

void MItemRendererFriendsData::deny() {
    PacketRequesting::sendAnswerToFriendshipRequest(false, *data<ArkadasData>());
    actions[1].button->setText(Storage::getValue("Processing"));
}

void MItemRendererFriendsData::unblock() {
    PacketRequesting::sendPlayerBlockPacket(*data<ArkadasData>(), PacketRequesting::unblock);
    actions[0].button->setText(Storage::getValue("Processing"));
}
