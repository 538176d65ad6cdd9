#pragma once
#include "assets/Assets.h"

struct ChestPictures {
    const engine::TextureRef &shut, &open;
};

/** Yellow, green and red; what no chest has is red, too. */
inline ChestPictures picturesOfChest(int number) {
    if (number == 1) return {Assets::chestYellow, Assets::chestYellowOpen};
    if (number == 2) return {Assets::chestGreen, Assets::chestGreenOpen};
    return {Assets::chestRed, Assets::chestRedOpen};
}
