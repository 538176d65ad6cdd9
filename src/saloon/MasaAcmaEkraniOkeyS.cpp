#include "saloon/MasaAcmaEkraniOkeyS.h"

#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "protocol/Packet.h"
#include "texts/Storage.h"
#include "ui/buttons/FlagSlider.h"
#include "ui/buttons/MButtonSwitch.h"

namespace {

/** The stakes that players can choose in saloons that require no gold. */
constexpr int freeStakes[] = {1'000,  2'500,   5'000,   10'000,  25'000,   50'000,
                              75'000, 100'000, 250'000, 500'000, 1'000'000};
constexpr int lastStake = int(std::size(freeStakes)) - 1;

// The slider for the number of players has the positions 2, 3 and 4. The next position is the game in teams.
constexpr int teamPosition = 5;

constexpr int usualEndScore = 20, usualGameMode = 1;
/** In Rummy 500, the slider and the packet contain a tenth of the end score. */
constexpr int rummyScoreUnit = 10;

bool isOn(const Ref<MButtonSwitch>& button) { return button && button->isSwitched(); }
int chosen(const Ref<FlagSlider>& slider, int otherwise) {
    return slider ? int(std::lround(slider->value())) : otherwise;
}

}  // namespace

MasaAcmaEkraniOkeyS::MasaAcmaEkraniOkeyS()
    : local_client_can_open_2_3_player_tables(C::client_can_open_2_3_player_tables) {}

bool MasaAcmaEkraniOkeyS::isTeamChosen() const { return chosen(players, 0) == teamPosition; }

// ---- Stake

int MasaAcmaEkraniOkeyS::getCurrentGoldValue() const {
    const int position = gold->position(), steps = gold->greatestPosition();
    const double least = OurPlayer::saloonRequiredPoint, most = OurPlayer::goldAmountMax;
    // The division rounds down, so a position between two stakes selects the lower one.
    if (least == 0) return freeStakes[steps > 0 ? lastStake * position / steps : 0];
    return steps > 0 ? int(std::floor(least + position * (most - least) / steps + 0.5)) : int(least);
}

void MasaAcmaEkraniOkeyS::goldSlider_changed() {
    gold->show(Tools::getThousandNumberedString(getCurrentGoldValue()));
}

// ---- Players

void MasaAcmaEkraniOkeyS::playerSlider_changed() {
    const bool isTeam = isTeamChosen();
    const int amount = chosen(players, 4);
    if (isTeam)
        players->show("4 (" + Storage::getValue("Team") + ")");
    else
        players->show(std::to_string(amount), FlagSlider::Flag::narrow);
    if (!startWithTwoSwitch) return;
    const bool canStartEarlier = !isTeam && amount > 2;
    startWithTwoSwitch->setVisible(canStartEarlier);
    startWithTwoLine.setVisible(canStartEarlier);
    startWhenFullLine.setVisible(!canStartEarlier);
}

MasaAcmaEkraniOkeyS::Seating MasaAcmaEkraniOkeyS::seating() const {
    if (Start::isGin) return {2, 2, false};
    if (Start::is101) return {4, 4, isOn(teamSwitch)};
    if (isTeamChosen()) return {4, 4, true};
    const int amount = chosen(players, 4);
    if (!local_client_can_open_2_3_player_tables) return {amount, 4, false};
    return {amount > 2 && isOn(startWithTwoSwitch) ? 2 : amount, amount, false};
}

// ---- Rules

int MasaAcmaEkraniOkeyS::getCurrentEndScoreValue() const {
    return chosen(endScore, usualEndScore) * (Start::isRummy ? rummyScoreUnit : 1);
}

void MasaAcmaEkraniOkeyS::endScoreSlider_changed() {
    endScore->show(Tools::getThousandNumberedString(getCurrentEndScoreValue()), FlagSlider::Flag::narrow);
}

void MasaAcmaEkraniOkeyS::gameModeSlider_changed() {
    gameMode->show(Table::getGameModeText(chosen(gameMode, usualGameMode)));
}

// ---- The buttons

void MasaAcmaEkraniOkeyS::okayButton_clicked() {
    const auto [needed, seats, isTeamGame] = seating();
    Packet request(C::packetCodeIWantToOpenNewTable);
    request.putByte(1);
    request.putInt(OurPlayer::activeSaloonID);
    request.putInt(getCurrentGoldValue());
    request.putByte(needed);
    request.putByte(-1);
    request.putByte(seats);
    request.putByte(isTeamGame);
    request.putByte(isOn(jokerSwitch));
    request.putShort(chosen(endScore, usualEndScore));
    request.putByte(chosen(gameMode, usualGameMode));
    request.putByte(isOn(helpSwitch));
    request.putByte(isOn(incrementalSwitch));
    Start::logicClass->sendPacketToHost(request);
    ekraniKapat();
}

void MasaAcmaEkraniOkeyS::ekraniKapat() { screens().removeMasaAcmaEkraniOkey(); }
