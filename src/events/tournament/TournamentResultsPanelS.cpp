#include "events/tournament/TournamentResultsPanelS.h"

#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "model/Player.h"
#include "settings/PersistentData.h"
#include "ui/GoldAmount.h"
#include "ui/players/FramedAvatar.h"

namespace {

// Places and sizes are in design units. `dimming` is the opacity of the dark layer behind the panel.
constexpr double dimming = 0.85;
constexpr Rectangle board{155, 70, 970, 620}, linesPlace{310, 225, 671, 187.2};
constexpr double titleMiddle = 74.5, titleHeight = 69, lightSide = 900, lightAlpha = 0.6;
constexpr Point closePlace{1080, 55};

constexpr Rectangle firstTable{200, 410, 204.05, 237.54};
constexpr double tableStep = 224.05, inTable = 10, smallStep = 55;
constexpr Rectangle finalTable{390, 170, 507.45, 165.375};
constexpr Point bigStep{245, 75}, firstEarnings{95, 40};
constexpr Rectangle questionPlace{629.2, 236.2, 29, 33};

constexpr Point markPlaces[] = {{295, 295}, {415, 361}, {845, 353}, {960, 295}};
constexpr double markSide = 35, turnsEvery = 1.0 / 24, slowestTurn = 0.174, moreForEach = 0.01;

constexpr Color through = 0xFFDF01;

/** The size of a player's field at a table, and the places of the face and its frame in it. */
struct Form {
    double width, height, faceLeft, faceSide, frameSide;
};
constexpr Form smallForm{184, 50, 25, 33, 37}, bigForm{240, 70, 40, 44, 50};
constexpr double nameGap = 8, nameSize = 15;

}  // namespace

TournamentResultsPanelS::TournamentResultsPanelS(const TournamentReport& report)
    : EventPanel(dimming), tournamentIndex(report.tournamentIndex), report(report), standing(this->report) {}

void TournamentResultsPanelS::makeWay() {
    if (OurPlayer::IsGameStarted()) EventPanel::makeWay();
}

void TournamentResultsPanelS::initialize() {
    EventPanel::initialize();
    if (report.isGameFinalized && standing.haveWeWon())
        addPicture(*this, Assets::Shine, around({640, titleMiddle}, {lightSide, lightSide}))
            ->setAlpha(lightAlpha);
    addPicture(*this, Assets::EndingBkg, board);
    addPicture(*this, Assets::tournamentLines, linesPlace);
    for (std::size_t table = 0; table < Standing::tableCount; ++table) addTable(table);
    addFinal();
    addCentred(*this, title(), {640, titleMiddle}, titleHeight);
    addCloseButton(closePlace, [] { screens().makeTournamentResultsPanelInvisible(); });
    every(this, turnsEvery, [this] {
        if (!isShown()) return;
        for (std::size_t table = 0; table < marks.size(); ++table)
            if (const auto& mark = marks[table])
                mark->setRotation(mark->rotation() + slowestTurn + moreForEach * double(table));
    });
}

const engine::TextureRef& TournamentResultsPanelS::title() const {
    const auto& running = inOurLanguage(Assets::tournamentTR, Assets::tournamentEN);
    if (!standing.isOurTableDecided()) return running;
    if (!standing.areWeInTheFinal()) return inOurLanguage(Assets::eliminatedTR, Assets::eliminatedEN);
    if (!standing.isFinalFull()) return inOurLanguage(Assets::waitingTR, Assets::waitingEN);
    if (!report.isGameFinalized) return running;
    if (report.winnerSeat == -1) return inOurLanguage(Assets::endingTieTR, Assets::endingTieEN);
    return standing.haveWeWon() ? inOurLanguage(Assets::endingWinTR, Assets::endingWinEN)
                                : inOurLanguage(Assets::endingLoseTR, Assets::endingLoseEN);
}

void TournamentResultsPanelS::addTable(std::size_t table) {
    const double left = firstTable.x + double(table) * tableStep;
    addPicture(*this, Assets::tournamentGroupSmall,
               {left, firstTable.y, firstTable.width, firstTable.height});
    const auto players = standing.playersOf(table);
    const bool isDecided = standing.isDecided(table);
    constexpr std::size_t fitting = 4;
    for (std::size_t i = 0; i < std::min(players.size(), fitting); ++i)
        addPlayer(players[i], {left + inTable, firstTable.y + inTable + double(i) * smallStep}, Round::first,
                  isDecided, isDecided && standing.isFinalist(*players[i]));
    if (isDecided || players.empty()) return;

    const auto mark = add(make<Image>(getTex(Assets::tournamentLoop)));
    mark->resizeTo({markSide, markSide});
    mark->alignPivot();
    mark->moveTo({markPlaces[table].x + markSide / 2, markPlaces[table].y + markSide / 2});
    marks[table] = mark;
}

void TournamentResultsPanelS::addFinal() {
    addPicture(*this, Assets::tournamentGroupBig, finalTable);
    if (report.playerFIDsFinal.empty()) addPicture(*this, Assets::tournamentQuestion, questionPlace);
    for (std::size_t seat = 0; seat < std::min(report.playerFIDsFinal.size(), Standing::finalSeats); ++seat)
        addFinalist(seat);
}

void TournamentResultsPanelS::addFinalist(std::size_t seat) {
    const Point step{double(seat % 2) * bigStep.x, double(seat / 2) * bigStep.y};
    // If the finalist at this seat is unknown, the field of the seat stays empty. The other finalists keep
    // their own fields, so that each player is shown with the correct amount of gold.
    if (const auto player = standing.finalistAt(seat))
        addPlayer(player, {finalTable.x + inTable + step.x, finalTable.y + inTable + step.y}, Round::last,
                  report.isGameFinalized, standing.isWinner(seat));
    if (!report.isGameFinalized || seat >= report.earnings.size()) return;
    GoldAmount(*this, {finalTable.x + firstEarnings.x + step.x, finalTable.y + firstEarnings.y + step.y + 14},
               {.sizes = {16, 13}, .coin = 21, .gap = 6, .width = 104, .color = engine::white})
        .show(Tools::getThousandNumberedString(report.earnings[seat]));
}

void TournamentResultsPanelS::addPlayer(const std::shared_ptr<Player>& player, Point corner, Round round,
                                        bool isDecided, bool isThrough) {
    const bool isBig = round == Round::last;
    const Form& form = isBig ? bigForm : smallForm;
    if (isThrough)
        addPicture(*this, isBig ? Assets::tournamentPlayerBigWin : Assets::tournamentPlayerSmallWin,
                   {corner.x, corner.y, form.width, form.height});
    const double frameLeft = form.faceLeft - (form.frameSide - form.faceSide) / 2;
    FramedAvatar(
        *this,
        {corner.x + frameLeft, corner.y + (form.height - form.frameSide) / 2, form.frameSide, form.frameSide},
        FramedAvatar::Picture::own)
        .show(player);
    const double nameLeft = form.faceLeft + form.faceSide + nameGap;
    const bool isAboveGold = isBig && isDecided;
    write(*this,
          {corner.x + nameLeft, corner.y + (isAboveGold ? 22 : form.height / 2), form.width - nameLeft - 5},
          {.sizes = {nameSize, 12}, .color = isThrough ? through : engine::white, .align = TextAlign::left},
          player->facebookName);
}
