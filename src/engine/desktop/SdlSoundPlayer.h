#pragma once
#include <atomic>
#include <deque>
#include <memory>

#include "engine/Platform.h"
#include "engine/time/Workers.h"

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

    bool isOpen = false;
    /** Nothing stands for a sound that isn't there yet, or never comes. */
    std::deque<std::atomic<Mix_Chunk*>> sounds;
    /** Opens the device and reads, one sound after the other. A sound system that doesn't answer holds up
     * nobody else. */
    std::unique_ptr<Workers> reader = std::make_unique<Workers>(1);
};

}  // namespace engine
