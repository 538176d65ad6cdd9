// Windows in a panel: a picture behind a golden rim, as if one looked through. Places are design units.
#pragma once
#include "facades/Vocabulary.h"

struct PictureWindow {
    /** What is added to it is cut at the window's edges and lies below the rim. */
    Ref<Container> view;
    Ref<Image> picture;

    /** The picture covers that place, which counts from the window's corner. */
    PictureWindow(Container& to, const Rectangle& window, const engine::TextureRef& slot,
                  const Rectangle& pictureInWindow);
    /** The edition's own table with the light of its lamp in the middle, so that every way to a table looks
     * like one. */
    static PictureWindow ofTable(Container& to, const Rectangle& window, double scale);
};
