// Reads the packets with which the server refuses a request. The reason is shown to the player.
#include "engine/Tools.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "saloon/SaloonReaders.h"
#include "texts/Storage.h"

namespace {

void warn(const char* key) { screens().uyariMesajiEkraninaYazVeOneGetir(Storage::getValue(key)); }

std::string withGold(const char* key, int gold) {
    return Storage::fill(key, {engine::Tools::getThousandNumberedString(gold)});
}

}  // namespace

void packetID_24_Geldi(LogicClass&, LogicClass::Body& body) {
    enum Reason { full = 2, alreadyThere = 3, tooPoor = 4 };
    switch (body.readByte()) {
        case full:
            return warn("Full01");
        case alreadyThere:
            return warn("Full02");
        case tooPoor:
            return warn(Start::isPisti ? "Full03" : "Full03Gold");
        default:
            return;
    }
}

void packetID_34_Geldi(LogicClass&, LogicClass::Body& body) {
    enum Reason { kicked = -2, blocked = -3 };
    const int reason = body.readByte();
    if (reason == kicked) warn("TableKicked");
    if (reason == blocked) warn("TableBlocked");
}

// The server sends these packets when the player has done something too often in a short time.
void packetID_31_Geldi(LogicClass&, LogicClass::Body&) { warn("Kick02"); }
void packetID_32_Geldi(LogicClass&, LogicClass::Body&) { warn("TableSpam"); }
void packetID_33_Geldi(LogicClass&, LogicClass::Body&) { warn("SaloonSpam"); }
void packetID_38_Geldi(LogicClass&, LogicClass::Body&) { warn("JoinSpam"); }

void arrived_packetCodeNotEnoughGoldCannotSitOrOpen(LogicClass&, LogicClass::Body& body) {
    const bool wantedToSit = body.readBoolean();
    const int gold = body.readInt();
    screens().makeNotificationZoneVisible(withGold(wantedToSit ? "NoGoldSit" : "NoGoldOpen", gold));
}

void arrived_packetCodeYouCannotEnterATableLowGold(LogicClass&, LogicClass::Body& body) {
    screens().uyariMesajiEkraninaYazVeOneGetir(withGold("NoGoldEnterTable", body.readInt()));
}
