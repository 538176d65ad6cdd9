#pragma once
#include "assets/Assets.h"

struct ChestPictures {
    const engine::TextureRef &shut, &open;
};

/** The first chest is yellow, the second green and the third red. An unknown number gets the red chest. */
inline ChestPictures picturesOfChest(int number) {
    if (number == 1) return {Assets::chestYellow, Assets::chestYellowOpen};
    if (number == 2) return {Assets::chestGreen, Assets::chestGreenOpen};
    return {Assets::chestRed, Assets::chestRedOpen};
}
