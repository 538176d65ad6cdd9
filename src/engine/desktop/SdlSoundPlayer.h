#pragma once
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

    bool isOpen = false, hasTried = false;
    /** Nothing stands for a sound that was loaded without a device. */
    std::vector<Mix_Chunk*> sounds;
};

}  // namespace engine
