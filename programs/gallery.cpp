// Opens the gallery in a window: everything the engine offers, to try out and to copy from.
#include "examples/gallery/Gallery.h"

#include <cstdio>

#include "engine/desktop/DesktopHost.h"

int main() try {
    engine::Runtime runtime(engine::desktopHost({.title = "Masa gallery", .edition = "gallery"}));
    runtime.stage().root().add(engine::make<Gallery>());
    return runtime.run();
} catch (const std::exception& error) {
    std::fprintf(stderr, "masa-gallery: %s\n", error.what());
    return 1;
}
