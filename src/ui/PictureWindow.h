// A picture with a golden rim, which looks like a window in a panel. All places are in design units.
#pragma once
#include "facades/Vocabulary.h"

struct PictureWindow {
    /** Contains the picture. Nodes that are added here are cut at the window's edges and drawn
     * behind the rim. */
    Ref<Container> view;
    Ref<Image> picture;

    /** The picture covers `pictureInWindow`, which is measured from the window's corner. */
    PictureWindow(Container& to, const Rectangle& window, const engine::TextureRef& slot,
                  const Rectangle& pictureInWindow);
    /** Shows the table of this edition with the light of its lamp in the middle. Panels that lead to a table
     * use this picture. */
    static PictureWindow ofTable(Container& to, const Rectangle& window, double scale);
};
