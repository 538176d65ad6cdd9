// Opens a window that shows what the engine offers, so that developers can try it out and copy the code.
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
