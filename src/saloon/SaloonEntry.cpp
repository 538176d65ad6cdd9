// Reads the packet with which the server lets us into a saloon.
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "lobby/GirisEkraniS.h"
#include "model/OurPlayer.h"
#include "protocol/Fields.h"
#include "saloon/SaloonEkraniS.h"
#include "saloon/SaloonReaders.h"
#include "settings/PersistentData.h"
#include "topbar/UstBilgiEkraniS.h"
#include "ui/screens/PanelSlots.h"

namespace {

struct Entry {
    int saloon = 0, requiredGold = 0;
    std::string turkishName, englishName;
    bool isPrivateQuickGame = false, hasPot = false;
    int highestStake = 0, stakeSteps = 10;
};

Entry read(LogicClass::Body& body) {
    Entry entry;
    entry.saloon = body.readInt();
    entry.requiredGold = body.readInt();
    entry.turkishName = fields::title(body);
    entry.isPrivateQuickGame = body.readBoolean();
    entry.englishName = fields::title(body);
    // A saloon without an English name has the same name in both languages.
    if (entry.englishName.empty()) entry.englishName = entry.turkishName;
    // Packets of older servers end here or after one of the next fields. Missing fields get default values.
    entry.hasPot = body.remaining() > 0 && body.readBoolean();
    entry.highestStake = static_cast<int>(
        std::min<std::int64_t>(2 * std::int64_t(entry.requiredGold), std::numeric_limits<int>::max()));
    if (body.remaining() >= 4) entry.highestStake = body.readInt();
    if (body.remaining() >= 1) entry.stakeSteps = body.readByte();
    return entry;
}

}  // namespace

void packetID_6_Geldi(LogicClass&, LogicClass::Body& body) {
    const Entry entry = read(body);
    const bool tellsPrice = Start::isPisti && entry.requiredGold > 0;
    const std::string price = tellsPrice ? " (" + std::to_string(entry.requiredGold) + ")" : "";

    OurPlayer::activeSaloonID = entry.saloon;
    OurPlayer::saloonRequiredPoint = entry.requiredGold;
    OurPlayer::activeSaloonName = entry.turkishName + price;
    OurPlayer::activeSaloonNameEn = entry.englishName + price;
    OurPlayer::clearPlayersOfSaloon();
    OurPlayer::clearTablesOfSaloon();
    OurPlayer::isPrivateQuickGameSaloon = entry.isPrivateQuickGame;
    OurPlayer::isPotSaloon = entry.hasPot;
    OurPlayer::goldAmountMax = entry.highestStake;
    OurPlayer::goldSliderSliceAmount = entry.stakeSteps;

    screens().panels().tell(&SaloonEkraniS::yeniSalonaGiriliyor);
    screens().panels().tell(&UstBilgiEkraniS::changeSaloonNameTitleTo,
                            inOurLanguage(OurPlayer::activeSaloonName, OurPlayer::activeSaloonNameEn));

    // The lobby is only informed if we enter a normal saloon. In a private quick game, players are
    // taken straight to their table.
    if (!entry.isPrivateQuickGame) screens().panels().tell(&GirisEkraniS::birSalonaGirisYapildi);
    if (!Start::isPisti && entry.isPrivateQuickGame) return;
    screens().saklaGirisEkrani();
    screens().gosterSaloonEkrani();
}
