// Loads the short sounds of the games and plays them.
#include "engine/Runtime.h"
#include "engine/Tools.h"
#include "facades/C.h"
#include "facades/Start.h"

namespace {

/** The shortest time between any two sounds, and between two sounds for the start of a game, in milliseconds.
 * A sound that would begin earlier isn't played, because the sounds would mix. */
constexpr double pauseBetweenSounds = 250, pauseBetweenStarts = 1'000;

struct Sound {
    const char* file;
    bool (*isUsed)();
    int id = -1;
};

bool everywhere() { return true; }
bool withCards() { return Start::isPisti || Start::isRummy || Start::isGin; }
bool withTiles() { return Start::isOkey || Start::is101; }
bool inGin() { return Start::isGin; }

Sound cardsFlipOver{"CardsFlipOver", withCards}, privateChat{"pchat", everywhere}, start{"start", everywhere},
    chat{"chat", everywhere}, join{"join", everywhere}, domino{"Domino", withTiles},
    domino1{"Domino1", withTiles}, levelUpChime{"LevelUpChime", inGin},
    successAchieved{"SuccessAchieved", inGin};

double lastSoundPlayTime = 0, lastStartSoundPlayTime = 0;

void play(const Sound& sound, bool isSwitchedOn) {
    if (C::sesAcik && isSwitchedOn) C::playSound(sound.id);
}

}  // namespace

void C::loadSounds() {
    for (Sound* sound : {&cardsFlipOver, &privateChat, &start, &chat, &join, &domino, &domino1, &levelUpChime,
                         &successAchieved})
        if (sound->isUsed())
            sound->id = engine::runtime().sounds().load(std::string("sounds/") + sound->file + ".mp3");
}

void C::playSound(int soundId) {
    const double now = engine::Tools::getTimeInMillis();
    if (now - lastSoundPlayTime < pauseBetweenSounds) return;
    lastSoundPlayTime = now;
    engine::runtime().sounds().play(soundId);
}

void C::playCardFlipSound() { play(cardsFlipOver, soundCard); }
void C::playTileSound() { play(domino1, soundCard); }
void C::playTakeTileSound() { play(domino, soundCard); }
void C::playEndTileSound() { play(domino, soundCard); }
void C::playLevelUpChime() { play(levelUpChime, soundCard); }
void C::playSuccessAchieved() { play(successAchieved, soundCard); }
void C::playStartSound() {
    const double now = engine::Tools::getTimeInMillis();
    if (now - lastStartSoundPlayTime <= pauseBetweenStarts) return;
    lastStartSoundPlayTime = now;
    play(start, soundStart);
}
void C::playJoinSound() { play(join, soundJoin); }
void C::playChatSound() { play(chat, soundChat); }
void C::playPrivateChatSound() { play(privateChat, soundPrivateChat); }
