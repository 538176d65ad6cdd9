#pragma once
#include <deque>
#include <string>
#include <vector>

#include "engine/Platform.h"

struct Mix_Chunk;

namespace engine {

/** Plays through SDL_mixer; without a sound device it is silent. */
class SdlSoundPlayer : public SoundPlayer {
public:
    ~SdlSoundPlayer() override;
    int load(const std::string& file) override;
    void play(int id) override;

private:
    void open();
    void readNext();

    bool isOpen = false, hasTried = false;
    /** Nothing stands for a sound that isn't there yet, or never comes. */
    std::vector<Mix_Chunk*> sounds;
    /** Ids and files: one at a time, since the library's readers aren't made for more. */
    std::deque<std::pair<std::size_t, std::string>> waiting;
};

}  // namespace engine
