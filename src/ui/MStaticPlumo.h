#pragma once
#include "facades/Vocabulary.h"

class MButtonIcon;
class MButtonIconSquare;

/**
 * Creates the labels, inputs, switches, lists, backgrounds and shadows of all screens, so that the whole
 * client has one look. Start with `getUbuntuLabel()` and `setTextToLabel()`.
 *
 * All sizes are in design units, also those of texts.
 */
class MStaticPlumo {
public:
    // ---- Labels

    // These functions create an empty label. Each function has a fixed font, and the caller's style sets
    // everything else, for example `getUbuntuLabel({.size = 22, .wordWrap = true})`.
    static Ref<Label> getUbuntuLabel(TextStyle style);
    /** Creates an Ubuntu label with a shadow. */
    static Ref<Label> getShadowedLabel(TextStyle style);
    static Ref<Label> getTimesLabel(TextStyle style);
    static Ref<Label> getArialLabel(TextStyle style);

    /** Shows a text in a label. Ubuntu labels show Arabic texts in bold letters, because these texts look
     * better in bold. Labels in other fonts keep their style. */
    static void setTextToLabel(const Ref<Label>& label, const std::string& text);
    /** Reduces the text size until the line fits into its label. The vertical middle stays at
     * the same height. */
    static void shrinkTextToFit(const Ref<Label>& label, double usualSize, double smallestSize);

    // ---- Inputs, switches, scrolling

    static Ref<TextInput> getTextInput(double width, double height);
    static Ref<Toggle> getToggleSwitch();
    /** Creates the thumb of a vertical scroll bar. */
    static Ref<Image> verticalScrollBarFactoryGrey();
    static Ref<ScrollContainer> getScrollContainer();
    /** Creates a list without a row factory. The caller has to set one. */
    static Ref<List> getListWithoutFactory();
    /** Creates a drop-down list. On phones, the list opens in the middle of the screen. */
    static Ref<PickerList> getPickerList(double width, double height);

    // Buttons with a picture. These functions are defined in MButtonIcon.cpp.
    static Ref<MButtonIcon> getIconButton(double width, double height, const Ref<Node>& icon,
                                          double iconHeightFactor);
    static Ref<MButtonIconSquare> getIconButtonSquare(double width, double height, const Ref<Node>& icon);

    // ---- Backgrounds whose corners are not stretched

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
    // Backgrounds of pressed buttons
    static Ref<Scale9Image> getGreenButton29Scale();
    static Ref<Scale9Image> getBlueButton29Scale();
    static Ref<Scale9Image> getRedButton29Scale();

    /** Creates a background for Pişti's boxes and buttons. If the picture is a plate with round
     * corners, the corners aren't stretched. Any other picture is stretched as a whole. */
    static Ref<Image> getPlate(const engine::TextureRef& picture);

    /** Creates a bar, a line or a plain background, which is stretched without smoothing. If the picture is
     * a plate with round corners, only its middle is shown. */
    static Ref<Image> getFlatImage(const engine::TextureRef& slot);
    /** Creates a background of which only `middle` is stretched. `middle` is in pixels of the picture. */
    static Ref<Scale9Image> getFlatSkin(const engine::TextureRef& slot, const Rectangle& middle);

    // ---- Shadows

    /** Draws a narrow dark rim around a panel. Call this again after a resize of the panel. */
    static void createDarkGlow(Control& panel);
    /** Darkens the screen behind a panel. Call this again after a resize. `alpha`, the darkness, is used only
     * in the first call. */
    static void dimScreenBehind(Control& panel, std::optional<double> alpha = {});
    enum class ShadowSide { lowerRight, upperLeft };
    static void createButtonShadow(const Ref<Node>& object, ShadowSide side = ShadowSide::lowerRight);
};
