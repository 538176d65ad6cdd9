#include "clubs/MItemRendererClubMember.h"

#include "clubs/ClubWindow.h"
#include "clubs/TimeSince.h"
#include "model/ClubDatabase.h"
#include "model/OurPlayer.h"
#include "texts/Storage.h"

namespace {

// Design units, from the row's corner
constexpr Size rowSize{412, 85};
constexpr double groundAlpha = 0.8, middle = 42;
constexpr FittedText::Place placePlace{4, middle, 44}, levelPlace{352, middle + 1, 46};
constexpr Rectangle facePlace{50, 7, 70, 70};
constexpr double textLeft = 130, textWidth = 215;
constexpr Rectangle star{352, 20, 46, 44};
constexpr double dotSide = 15, afterDot = 20;

/** The vertical positions of the texts beside the face, for one, two or three lines of text. */
constexpr double alone[] = {middle}, two[] = {28, 56}, three[] = {20, 43, 65};

constexpr Color presentColor = 0x7BE38D;

}  // namespace

MItemRendererClubMember::MItemRendererClubMember(std::shared_ptr<ClubData> club) : club(std::move(club)) {
    resizeTo(rowSize);
}

void MItemRendererClubMember::initialize() {
    MItemRendererBase::initialize();
    addPicture(*this, Assets::memberrow, {0, 0, rowSize.width, rowSize.height})->setAlpha(groundAlpha);
    placeLabel = FittedText(*this, placePlace, {.sizes = {20, 15}, .hasShadow = false});
    face = FramedAvatar(*this, facePlace, FramedAvatar::Picture::secondLent);
    const auto addLine = [this](std::vector<double> sizes, Color color) {
        return FittedText(
            *this, {textLeft, middle, textWidth},
            {.sizes = std::move(sizes), .color = color, .align = TextAlign::left, .hasShadow = false});
    };
    nameLabel = addLine({20, 17}, engine::white);
    leaderLabel = addLine({16, 14}, clubLook::cream);
    leaderLabel.show(Storage::getValue("ClubLeader"));
    onlineLabel = addLine({16, 13}, clubLook::soft);
    onlineRound = addPicture(*this, Assets::onlineRound, {textLeft, 0, dotSide, dotSide});
    offlineRound = addPicture(*this, Assets::offlineRound, {textLeft, 0, dotSide, dotSide});
    addPicture(*this, Assets::star3, star);
    levelLabel = FittedText(*this, levelPlace, {.sizes = {16, 12}});
}

void MItemRendererClubMember::commitData() {
    const auto member = data<ClubMember>();
    if (!member) return;
    const Player& player = *member->player;
    const std::string online = onlineLine(player);
    const bool leads = club->isLeader(player), isOnline = online == Storage::getValue("Online");
    const double* line = leads && !online.empty() ? three : leads || !online.empty() ? two : alone;

    placeLabel.show(std::to_string(member->memberId + 1));
    face.show(member->player);
    nameLabel.show(player.facebookName);
    nameLabel.moveTo(textLeft, *line++);
    leaderLabel.setVisible(leads);
    if (leads) leaderLabel.moveTo(textLeft, *line++);
    onlineLabel.show(online);
    onlineRound->setVisible(isOnline);
    offlineRound->setVisible(!online.empty() && !isOnline);
    if (!online.empty()) {
        onlineLabel.setColor(isOnline ? presentColor : clubLook::soft);
        onlineLabel.setPlace({textLeft + afterDot, *line, textWidth - afterDot});
        for (const auto& dot : {onlineRound, offlineRound}) dot->setY(std::round(*line - dotSide / 2));
    }
    levelLabel.show(std::to_string(player.level));
}

std::string MItemRendererClubMember::onlineLine(const Player& player) const {
    const double state = ClubDatabase::getLastOnlineTimeOfPlayer(player.facebookID);
    if (player.clubID != OurPlayer::us.clubID || state == ClubDatabase::neverTold) return "";
    if (state == ClubDatabase::onlineNow) return Storage::getValue("Online");
    constexpr const char* units[] = {"Second", "Minute", "Hour", "Day"};
    const TimeSince since(state);
    return Storage::getValue("Offline") + " " + std::to_string(since.amount) + " " +
           Storage::getValue(units[since.unit]);
}
