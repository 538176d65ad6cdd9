// What the server doesn't let us do, and why.
#include "engine/Tools.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "texts/Storage.h"

namespace {

void warn(const char* key) {
    LogicClass::mainClass->uyariMesajiEkraninaYazVeOneGetir(Storage::getValue(key));
}

/** An amount of gold between the two halves of a text. */
std::string withGold(const std::string& before, int gold, const std::string& behind) {
    return Storage::getValue(before) + engine::Tools::getThousandNumberedString(gold) +
           Storage::getValue(behind);
}

}  // namespace

void LogicClass::packetID_24_Geldi(Body& body) {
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

void LogicClass::packetID_34_Geldi(Body& body) {
    enum Reason { kicked = -2, blocked = -3 };
    const int reason = body.readByte();
    if (reason == kicked) warn("TableKicked");
    if (reason == blocked) warn("TableBlocked");
}

// Too much of something in too short a time.
void LogicClass::packetID_31_Geldi(Body&) { warn("Kick02"); }
void LogicClass::packetID_32_Geldi(Body&) { warn("TableSpam"); }
void LogicClass::packetID_33_Geldi(Body&) { warn("SaloonSpam"); }
void LogicClass::packetID_38_Geldi(Body&) { warn("JoinSpam"); }

void LogicClass::arrived_packetCodeNotEnoughGoldCannotSitOrOpen(Body& body) {
    const std::string what = body.readBoolean() ? "NoGoldSitPart0" : "NoGoldOpenPart0";
    mainClass->makeNotificationZoneVisible(withGold(what + "1", body.readInt(), what + "2"));
}

void LogicClass::arrived_packetCodeYouCannotEnterATableLowGold(Body& body) {
    const std::string text = withGold("NoGoldEnterTableP1", body.readInt(), "NoGoldEnterTableP2");
    mainClass->uyariMesajiEkraninaYazVeOneGetir(text);
}
