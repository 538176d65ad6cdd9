// Reads the packets about the players in our saloon, and the packet that confirms that we have left it.
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "model/PlayerFields.h"
#include "protocol/LastReadings.h"
#include "saloon/SaloonEkraniS.h"
#include "saloon/SaloonReaders.h"
#include "session/RatingPrompt.h"
#include "table/pisti/MasaDavetAlaniS.h"
#include "topbar/UstBilgiEkraniS.h"
#include "ui/screens/PanelSlots.h"

namespace {

void tellInvitations(void (MasaDavetAlaniS::*event)(const LogicClass::PlayerRecord&),
                     const LogicClass::PlayerRecord& player) {
    if (const auto invitations = screens().getMasaDavetEkrani()) (*invitations.*event)(player);
}

void arrive(const LogicClass::PlayerRecord& player) {
    OurPlayer::playersOfSaloon.push_back(player);
    screens().panels().tell(&SaloonEkraniS::playerGeldi, player);
    tellInvitations(&MasaDavetAlaniS::playerSalonaGeldi, player);
}

}  // namespace

LogicClass::PlayerRecord LogicClass::readPlayerFromPacket(Body& body, bool withInGameByte) {
    const auto player = std::make_shared<Player>();
    fields::identity(body, *player);
    body.readInt();  // unused
    fields::abilitiesAndWins(body, *player);
    player->inGame = withInGameByte && body.readByte() == 1;
    fields::picture(body, *player);
    player->point = fields::gold(body);
    player->level = body.readShort();
    player->isInviteEnabled = body.readBoolean();
    return player;
}

void packetID_3_Geldi(LogicClass& session, LogicClass::Body& body) {
    if (!OurPlayer::isOurSaloon(body.readInt())) return;
    const auto players =
        fields::list(body.readInt(), [&] { return session.readPlayerFromPacket(body, true); });

    screens().panels().tell(&SaloonEkraniS::fullClientListUpdateGeldi);
    for (const auto& player : players) arrive(player);
    screens().panels().tell(&SaloonEkraniS::fullClientListUpdateGonderimiTamamlandi);
}

void packetID_4_Geldi(LogicClass& session, LogicClass::Body& body) {
    const int saloon = body.readInt();
    const auto player = session.readPlayerFromPacket(body, false);
    if (OurPlayer::isOurSaloon(saloon)) arrive(player);
}

void packetID_5_Geldi(LogicClass&, LogicClass::Body& body) {
    const int saloon = body.readInt(), index = body.readInt();
    if (!OurPlayer::isOurSaloon(saloon)) return;
    const auto player = OurPlayer::playerLeftSaloon(index);
    if (!player) return;
    screens().panels().tell(&SaloonEkraniS::playerCikti, player);
    tellInvitations(&MasaDavetAlaniS::playerSalondanCikti, player);
}

void packetID_27_Geldi(LogicClass&, LogicClass::Body& body) {
    auto& noted = lastReadings::playerStatus;
    noted = {.bytesAtStart = lastReadings::bytesLeft(body)};
    const int saloon = noted.saloon = body.readInt();
    const int index = noted.player = body.readInt();
    const int inGame = noted.inGame = body.readByte();
    noted.bytesAtEnd = lastReadings::bytesLeft(body);

    const auto player = OurPlayer::isOurSaloon(saloon) ? OurPlayer::playerOfSaloon(index) : nullptr;
    if (!player) return;
    player->inGame = inGame == 1;
    screens().panels().tell(&SaloonEkraniS::aPlayerGotNewStatus, player);
    tellInvitations(&MasaDavetAlaniS::aPlayerGotNewStatus, player);
}

void packetID_8_Geldi(LogicClass&, LogicClass::Body& body) {
    if (OurPlayer::isOurSaloon(body.readInt())) {
        OurPlayer::activeSaloonID = -1;
        OurPlayer::activeSaloonName.clear();
        OurPlayer::activeSaloonNameEn.clear();

        screens().panels().tell(&SaloonEkraniS::leavingThisSaloon);
        screens().saklaSaloonEkrani();
        screens().gosterGirisEkrani();
        screens().panels().tell(&UstBilgiEkraniS::changeSaloonNameTitleTo, "");
    }
    RatingPrompt::saloonLeft();
}
