#include "engine/desktop/SdlSoundPlayer.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <filesystem>

#include "engine/Runtime.h"

namespace engine {

SdlSoundPlayer::~SdlSoundPlayer() {
    for (Mix_Chunk* sound : sounds)
        if (sound) Mix_FreeChunk(sound);
    if (isOpen) Mix_CloseAudio();
}

void SdlSoundPlayer::open() {
    if (std::exchange(hasTried, true)) return;
    // A small buffer, so that a card is heard when it lies down.
    constexpr int samplesAhead = 512;
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0) return;
    isOpen = Mix_OpenAudio(44100, MIX_DEFAULT_FORMAT, 2, samplesAhead) == 0;
    if (isOpen) Mix_AllocateChannels(16);
}

int SdlSoundPlayer::load(const std::string& file) {
    const std::string path = runtime().installedFile(file);
    std::error_code ignored;
    if (!std::filesystem::is_regular_file(path, ignored)) return -1;
    open();
    const std::size_t id = sounds.size();
    sounds.push_back(nullptr);
    if (isOpen) {
        waiting.emplace_back(id, path);
        if (waiting.size() == 1) readNext();
    }
    return static_cast<int>(id);
}

void SdlSoundPlayer::readNext() {
    const auto sound = std::make_shared<Mix_Chunk*>();
    runtime().work([sound, path = waiting.front().second] { *sound = Mix_LoadWAV(path.c_str()); },
                   [this, sound] {
                       sounds[waiting.front().first] = *sound;
                       waiting.pop_front();
                       if (!waiting.empty()) readNext();
                   });
}

void SdlSoundPlayer::play(int id) {
    if (id >= 0 && id < static_cast<int>(sounds.size()) && sounds[id]) Mix_PlayChannel(-1, sounds[id], 0);
}

}  // namespace engine
