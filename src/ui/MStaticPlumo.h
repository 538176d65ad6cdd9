#pragma once
#include "facades/Vocabulary.h"

class MButtonIcon;
class MButtonIconSquare;

/**
 * Where every label, input, switch, list, skin, glow and shadow comes from: its fonts, colours and grids make
 * the look of the whole client. Start with getUbuntuLabel and setTextToLabel.
 *
 * Text sizes are design units, like everything on the stage.
 */
class MStaticPlumo {
public:
    // ---- Labels

    // The function's name tells the face, the style all else: getUbuntuLabel({.size = 22, .wordWrap = true}).
    static Ref<Label> getUbuntuLabel(TextStyle style);
    /** The same, with a shadow. */
    static Ref<Label> getShadowedLabel(TextStyle style);
    static Ref<Label> getTimesLabel(TextStyle style);
    static Ref<Label> getArialLabel(TextStyle style);

    /** How every screen puts a text into a label: Arabic gets the face that suits it. Labels with a look of
     * their own keep it, since every face reads Arabic. */
    static void setTextToLabel(const Ref<Label>& label, const std::string& text);
    /** Makes a line smaller, round its middle, until the width of its label holds it. */
    static void shrinkTextToFit(const Ref<Label>& label, double usualSize, double smallestSize);

    // ---- Inputs, switches, scrolling

    /** Design units. */
    static Ref<TextInput> getTextInput(double width, double height);
    static Ref<Toggle> getToggleSwitch();
    /** The thumb of a scroll bar. */
    static Ref<Image> verticalScrollBarFactoryGrey();
    static Ref<ScrollContainer> getScrollContainer();
    /** The caller sets the rows. */
    static Ref<List> getListWithoutFactory();
    /** A drop-down chooser; on phones its list opens in the middle of the screen. */
    static Ref<PickerList> getPickerList(double width, double height);

    // Buttons with a picture (MButtonIcon.cpp); sizes in design units
    static Ref<MButtonIcon> getIconButton(double width, double height, const Ref<Node>& icon,
                                          double iconHeightFactor);
    static Ref<MButtonIconSquare> getIconButtonSquare(double width, double height, const Ref<Node>& icon);

    // ---- Skins that keep their corners

    static Ref<Scale9Image> getGreyWhiteScale9Image();
    static Ref<Scale9Image> getBlueWhiteScale9Image();
    static Ref<Scale9Image> getGreyWhiteScale9ImageTypeIn();
    static Ref<Scale9Image> getBlueWhiteScale9ImageTypeIn();
    static Ref<Scale9Image> getGreyBlueScale9Image();
    static Ref<Scale9Image> getBackgroundPopupSkin();
    static Ref<Scale9Image> getOkeyBluePopupSkin();
    static Ref<Scale9Image> getGreenButton9Scale();
    static Ref<Scale9Image> getQuietButton9Scale();
    static Ref<Scale9Image> getQuietButton29Scale();
    static Ref<Scale9Image> getBlueButton9Scale();
    static Ref<Scale9Image> getRedButton9Scale();
    static Ref<Scale9Image> getGrayButton9Scale();
    // Pressed
    static Ref<Scale9Image> getGreenButton29Scale();
    static Ref<Scale9Image> getBlueButton29Scale();
    static Ref<Scale9Image> getRedButton29Scale();

    /** Pişti's boxes and buttons: a rounded plate with a rim. Any other picture is stretched as it is. */
    static Ref<Image> getPlate(const engine::TextureRef& picture);

    // Stretched without smoothing: bars, lines and flat grounds. Of a plate only the middle is shown.
    static Ref<Image> getFlatImage(const engine::TextureRef& slot);
    /** Only the middle is stretched; it is given in pixels of the picture. */
    static Ref<Scale9Image> getFlatSkin(const engine::TextureRef& slot, const Rectangle& middle);

    // ---- Depth

    // Call them again after a resize; the alpha of the first call stays.
    /** A narrow rim, so that a panel stands out. */
    static void createDarkGlow(Control& panel);
    /** Without an alpha as dark as usual. */
    static void dimScreenBehind(Control& panel, std::optional<double> alpha = {});
    enum class ShadowSide { lowerRight, upperLeft };
    static void createButtonShadow(const Ref<Node>& object, ShadowSide side = ShadowSide::lowerRight);
};
