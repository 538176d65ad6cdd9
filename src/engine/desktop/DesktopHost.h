#pragma once
#include "engine/Platform.h"

namespace engine {

struct DesktopOptions {
    std::string title;
    int width = 1280, height = 720;
    /** Names the folder of the saved data. */
    std::string edition;
    /** Where `assets/` and `sounds/` lie; by default beside the program. */
    std::string installDirectory;
    /** Begins "AND" or "IOS" to behave as on a phone. */
    std::string platform;
};

/** A real window, the player's own folders, and the network. */
Host desktopHost(const DesktopOptions& options);

}  // namespace engine
