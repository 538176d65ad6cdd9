// Opens the gallery in a window: everything the engine offers, to try out and to copy from.
#include "examples/gallery/Gallery.h"

#include "engine/desktop/DesktopHost.h"

int main() {
    engine::Runtime runtime(engine::desktopHost({.title = "Masa gallery", .edition = "gallery"}));
    runtime.stage().root().add(engine::make<Gallery>());
    return runtime.run();
}
