#include "clubs/MItemRendererClubChatMessage.h"

#include <charconv>

#include "clubs/ClubMemberPanel.h"
#include "clubs/TimeSince.h"
#include "facades/LogicClass.h"
#include "model/ClubDatabase.h"
#include "model/OurPlayer.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/Sentence.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/players/ClubAmblem.h"

namespace {

// Design units, from the row's corner
constexpr Size rowSize{880, 83};
constexpr Rectangle facePlace{8, 6, 70, 70};
constexpr Point amblemPlace{18, 16};
constexpr double amblemSide = 50;
constexpr Rectangle tailPlace{89, 26, 22, 30}, balloonPlace{110, 0, 759, 83};
/** The speech balloon of our own messages. Its picture includes the tail. The balloons of other players have
 * a separate picture for the tail. */
constexpr Rectangle ownBalloonPlace{103, 0, 766, 83}, ownBalloonMiddle{23, 12, 100, 30};
constexpr FittedText::Place namePlace{125, 24, 250}, agePlace{554, 24, 300}, textPlace{125, 59, 729};
constexpr double eventAlpha = 0.45;

bool isDigit(char letter) { return letter >= '0' && letter <= '9'; }

/** Whether the event names this account. The whole id has to match, not only a part of a longer id. */
bool names(std::string_view event, std::string_view account) {
    if (account.empty()) return false;
    for (auto at = event.find(account); at != event.npos; at = event.find(account, at + 1)) {
        const auto end = at + account.size();
        const bool isCutOff =
            (at > 0 && isDigit(event[at - 1])) || (end < event.size() && isDigit(event[end]));
        if (!isCutOff) return true;
    }
    return false;
}

/** The points that a member has bought. The event consists of "spointbuy", the account and the points. */
std::string boughtPoints(std::string_view event) {
    for (int word = 0; word < 2; ++word) {
        const auto blank = event.find(' ');
        event.remove_prefix(blank == event.npos ? event.size() : blank + 1);
    }
    int points = 0;
    std::from_chars(event.data(), event.data() + event.size(), points);
    return Tools::getThousandNumberedString(points);
}

std::string ageOf(const ClubChatMessage& line) {
    constexpr const char* units[] = {"SecAgo", "MinAgo", "HourAgo", "DayAgo"};
    const TimeSince since(line.messageTimeClient);
    return Storage::fill(units[since.unit], {std::to_string(since.amount)});
}

}  // namespace

std::string MItemRendererClubChatMessage::sentenceOf(const ClubChatMessage& event) {
    const auto is = [&](const char* kind) { return event.fid.find(kind) != std::string::npos; };
    if (is("spointbuy"))
        return Storage::fill("ClubMemberBoughtPoint", {event.message, boughtPoints(event.fid)});
    if (is("sjoin"))
        return names(event.fid, OurPlayer::us.facebookID) ? Storage::getValue("ClubYouJoin")
                                                          : Storage::fill("ClubMemberJoin", {event.message});
    if (is("sleft"))
        return is("discard") ? Storage::fill("ClubMemberDiscarded", {event.message})
                             : Storage::fill("ClubMemberLeft", {event.message});
    return is("screate") ? Storage::getValue("ClubCreated") : "";
}

MItemRendererClubChatMessage::MItemRendererClubChatMessage() { resizeTo(rowSize); }

void MItemRendererClubChatMessage::initialize() {
    ListRow::initialize();
    face = FramedAvatar(*this, facePlace, FramedAvatar::Picture::own);
    faceButton = ::placed(add(make<MButtonInvisible>(facePlace.width, facePlace.height)), facePlace);
    faceButton->on(Event::triggered, this, &MItemRendererClubChatMessage::showSender);
    clubAmblem = add(make<ClubAmblem>(amblemSide, amblemSide));
    clubAmblem->moveTo(amblemPlace);

    tail = addPicture(*this, Assets::clubchatbbaloon, tailPlace);
    balloon = addPicture(*this, Assets::clubchatbaloonbg, balloonPlace);
    ownBalloon = ::placed(add(clubLook::stretched(Assets::chatBlue, ownBalloonMiddle, 1)), ownBalloonPlace);

    nameLabel = FittedText(
        *this, namePlace,
        {.sizes = {22, 17}, .color = clubLook::cream, .align = TextAlign::left, .hasShadow = false});
    ageLabel =
        FittedText(*this, agePlace,
                   {.sizes = {20}, .color = clubLook::soft, .align = TextAlign::right, .hasShadow = false});
    textLabel =
        FittedText(*this, textPlace, {.sizes = {22, 15}, .align = TextAlign::left, .hasShadow = false});
}

void MItemRendererClubChatMessage::commitData() {
    const auto line = data<ClubChatMessage>();
    if (!line) return;
    const bool isEvent = line->isOfTheClubItself();
    const bool isOurs = !isEvent && line->fid == OurPlayer::us.facebookID;
    const auto club = ClubDatabase::ourClub();

    face.show(line->player);
    faceButton->setVisible(line->player != nullptr);
    clubAmblem->setVisible(isEvent);
    clubAmblem->addAmblemWithIndex(isEvent && club ? club->amblemIndex : -1);
    tail->setVisible(!isEvent && !isOurs);
    balloon->setVisible(!isOurs);
    balloon->setAlpha(isEvent ? eventAlpha : 1);
    ownBalloon->setVisible(isOurs);

    nameLabel.show(line->player ? line->player->facebookName : "");
    ageLabel.show(ageOf(*line));
    textLabel.setColor(isEvent ? clubLook::soft : engine::white);
    textLabel.show(isEvent ? fromLeftToRight(sentenceOf(*line)) : line->message);
}

void MItemRendererClubChatMessage::showSender() {
    const auto line = data<ClubChatMessage>();
    if (!line || !line->player) return;
    const bool isMember = ClubDatabase::isPlayerInOurClub(line->fid);
    screens().showClubMemberPanel(
        make<ClubMemberPanel>(line->player, isMember, isMember && ClubDatabase::amILeaderInMyClan()));
}
