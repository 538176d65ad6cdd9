/*
 * Connects five switches with the sound settings in C. refreshStates() copies the settings into
 * the switches, while takeOver() copies the switches back and schedules the sending. The sending
 * is static and reads the settings instead of the switches, so it doesn't depend on the page.
 */
#include "menu/UstPanelSoundOptionsS.h"

#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/Start.h"
#include "menu/PistiMenu.h"
#include "menu/PistiPageHead.h"
#include "menu/SoundOptionsSlotS.h"
#include "protocol/Packet.h"
#include "texts/Storage.h"
#include "ui/buttons/MButtonIcon.h"

namespace {

constexpr double sendingDelay = 10;  // seconds
constexpr int soundSettings = 1;

/** In the order of the rows on the page. The client sends the settings to the server in the same order. */
bool* const settings[] = {&C::soundCard, &C::soundJoin, &C::soundStart, &C::soundChat, &C::soundPrivateChat};

// The keys follow the order of `settings`. With Start::is101 the first is SoundOpt7 and the last
// SoundOpt8; with Start::isOkey alone they are SoundOpt7 and SoundOpt6.
std::array<const char*, std::size(settings)> textKeys() {
    const bool playsTiles = Start::isOkey || Start::is101;
    return {playsTiles ? "SoundOpt7" : "SoundOpt2", "SoundOpt3", "SoundOpt4", "SoundOpt5",
            Start::is101 ? "SoundOpt8" : "SoundOpt6"};
}

}  // namespace

void UstPanelSoundOptionsS::initialize() {
    SidePageWithRows::initialize();
    if (Start::isPisti)
        head = addRow(make<PistiPageHead>(panel, PistiMenu::getSoundOptionsButton(), "SoundOpt1"));
    for (auto& each : switches) {
        each = addRow(make<SoundOptionsSlotS>());
        each->on(Event::change, this, &UstPanelSoundOptionsS::takeOver);
    }
    if (!Start::isPisti) switches.back()->hideLine();
    setTexts();
    refreshStates();
}

void UstPanelSoundOptionsS::setTexts() {
    if (head) head->setTexts();
    const auto keys = textKeys();
    for (std::size_t i = 0; i < switches.size(); ++i) switches[i]->isimGuncelle(Storage::getValue(keys[i]));
}

void UstPanelSoundOptionsS::refreshStates() {
    // Setting a switch can send `change`, which calls takeOver(). Without this flag, that call
    // would copy all five switches into the settings while the later ones still show old states,
    // and overwrite settings not yet read.
    dontCheckNow = true;
    for (std::size_t i = 0; i < switches.size(); ++i) switches[i]->changeState(*settings[i]);
    dontCheckNow = false;
}

void UstPanelSoundOptionsS::takeOver() {
    if (dontCheckNow) return;
    for (std::size_t i = 0; i < switches.size(); ++i) *settings[i] = switches[i]->getState();
    needToSendSoundStateChange = true;
    engine::afterGlobal(sendingDelay, &UstPanelSoundOptionsS::updateServerCallForSounds);
}

void UstPanelSoundOptionsS::updateServerCallForSounds() {
    // The exchange reads and clears the flag in one step, so a further call without a new change
    // sends nothing.
    if (!std::exchange(needToSendSoundStateChange, false) || !Start::logicClass) return;
    Packet packet(C::packetCodeSoundChange);
    packet.putByte(soundSettings);
    for (const bool* setting : settings) packet.putByte(*setting ? 1 : 0);
    Start::logicClass->sendPacketToHost(packet);
}
