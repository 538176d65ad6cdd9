#pragma once
#include "engine/Platform.h"

namespace engine {

struct DesktopOptions {
    std::string title;
    int width = 1280, height = 720;
    /** The name of the folder for the saved data. */
    std::string edition;
    /** The folder that contains `assets/` and `sounds/`. If empty, the program finds it by itself. */
    std::string installDirectory;
    /** If this text begins with "AND" or "IOS", the client behaves as on a phone. */
    std::string platform;
};

/** Connects the program to a real window, the player's own folder, the sound device and the network. */
Host desktopHost(const DesktopOptions& options);

}  // namespace engine
