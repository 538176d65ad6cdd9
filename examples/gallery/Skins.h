#pragma once
#include "engine/controls/Image.h"

/** Pictures that are drawn by code, so that the gallery needs no picture files. */
namespace skins {

/** The look of a rounded plate, for example the background of a button. A rim surrounds its front side. A
 * dark strip below the front side, the `lip`, makes the plate look thick. */
struct Plate {
    engine::Color rim, top, bottom, lip;
    double radius = 12;
    double rimWidth = 2;
    double lipHeight = 4;
    /** The width and height of the drawn picture in pixels. The picture must be larger than two corners,
     * because the part between the corners is stretched. */
    int side = 48;
};

inline constexpr Plate panel{0x4A6FB5, 0x2B4580, 0x101D40, 0x060C1C, 16, 2, 3};
inline constexpr Plate green{0xFFD978, 0x5FDB7C, 0x0E6B2E, 0x08401B};
inline constexpr Plate blue{0x7CC0FF, 0x63B4FF, 0x1049A0, 0x082C66};
inline constexpr Plate red{0xFFA79B, 0xFF8A7C, 0x94161F, 0x5A0A10};
inline constexpr Plate grey{0xA3AEBF, 0x8390A4, 0x4A5468, 0x2B3241};
inline constexpr Plate ivory{0xE6DCC0, 0xFFFDF4, 0xF0E6CC, 0xB8A57C, 6, 1, 4, 32};
inline constexpr Plate row{0x2C4884, 0x243D73, 0x1E3463, 0x14244A, 8, 1, 0, 32};
inline constexpr Plate option{0x5C86D6, 0x30529B, 0x294787, 0x14244A, 4, 1, 0, 32};
inline constexpr Plate chosenRow{0xFFC94C, 0x3F69B8, 0x2C4E95, 0x14244A, 8, 2, 0, 32};
inline constexpr Plate field{0x7F93BE, 0x0B1530, 0x16254C, 0x0B1530, 8, 1, 0, 32};
inline constexpr Plate focusedField{0xFFC94C, 0x0B1530, 0x16254C, 0x0B1530, 8, 2, 0, 32};
inline constexpr Plate knob{0xFFFFFF, 0xFFFFFF, 0xB9C6E4, 0x5D6C90, 22, 2, 3, 48};
inline constexpr Plate grip{0xFFFFFF, 0xFFFFFF, 0xB9C6E4, 0x5D6C90, 14, 2, 3, 32};

/** A picture of the plate. Its corners keep their size when the picture is resized. */
engine::Ref<engine::Image> plate(const Plate& look);
/** The same plate while it is pressed. It is darker, and looks thinner because the dark strip at its bottom
 * is only one pixel high. */
Plate pressed(Plate look);

/** The same plate with small corners, for controls of small height, such as the track of a slider. */
Plate slim(Plate look);

engine::Ref<engine::Image> coin();
/** The background of the gallery: green cloth that is brightest near its middle. */
engine::Ref<engine::Image> felt();

}  // namespace skins
