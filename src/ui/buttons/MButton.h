#pragma once
#include <any>

#include "ui/buttons/MTouchObject.h"

/**
 * The button of all screens. It has a picture, a second picture that is shown while it is pressed, and a
 * text. A tap sends `Event::triggered`. MButtonVariants.h, MButtonSwitch.h, MButtonDown.h and MButtonIcon.h
 * contain derived buttons.
 *
 * Set the label's font, alignment and offsets before the button is added to the stage. Replace the pictures
 * of a derived button only afterwards, because it sets its own pictures when it is added.
 */
class MButton : public MTouchObject {
public:
    enum class Font { impact, arial, ubuntu };

    /** Creates a button of this size, in design units. */
    MButton(double width, double height);
    void setNewSize(double width, double height);

    void setText(const std::string& text);
    const std::string& getLabelText() const { return labelText; }

    /** Can also be called after the button was added to the stage. */
    void setLabelColor(Color color);
    void setLabelAlignment(TextAlign align) { labelAlignment = align; }
    /** `size` is in design units. MButton enlarges it in the landscape games. */
    void setLabelFontSize(int size) { labelFontSize = size; }
    void setFontName(Font font) { fontName = font; }
    void setWordWrap(bool on) { labelWordWrap = on; }
    void setLabelShadowEnabled(bool on) { labelShadowEnabled = on; }
    // Distances of the label from the button's middle, in design units
    void setLabelVerticalCenter(double offset) { labelVerticalCenter = offset; }
    void setLabelHorizontalCenter(double offset) { labelHorizontalCenter = offset; }
    /** Sets the width of the label. Without this call, the label is as wide as the button. */
    void setLabelSpecialWidth(double width) { labelSpecialWidth = width; }

    /** Sets the usual picture. The button resizes the picture to its own size and disposes
     * the previous one. */
    void setBackground(const Ref<Node>& picture);
    /** Sets the picture that is shown while the button is pressed. */
    void setHighlightedBackground(const Ref<Node>& picture);
    /** Sets the usual picture and the one that is shown while the button is pressed. */
    void setPictures(const engine::TextureRef& up, const engine::TextureRef& down);
    void setAlphaBackground(double alpha);
    void setAlphaHighlightedBackground(double alpha);

    /** A disabled button ignores touches. This setting is independent of `setEnabled()`. */
    void setDisabled(bool value);
    bool isDisabled() const { return disabled; }

    /** Shows a hidden button after half a second. */
    void addDelayedVisibilityTween();

    /** Any data that the owner of the button wants to keep with it. */
    std::any myAddOnData;

protected:
    void initialize() override;
    void draw() override { myDraw(); }
    bool hearsTouches() const override { return !disabled && MTouchObject::hearsTouches(); }
    void stateChanged() override;

    virtual void createLabel();
    /** Fits the pictures and the label to the button. */
    virtual void myDraw();

    /** Disposes the old picture in `slot` and adds the new one at this depth among the children. */
    void swapPicture(Ref<Node>& slot, const Ref<Node>& picture, std::size_t depth);

    Ref<Node> background, highlightedBackground;
    Ref<engine::Group> labelcontainer;
    Ref<Label> label;
    bool labelCreationOn = true;
    /** Whether the picture of the pressed button is drawn in front of the label. */
    bool addHighlightedBackgroundAtTop = false;

private:
    TextStyle labelStyle() const;
    /** Reduces the text size of long labels in Pişti, because the buttons there are narrow. */
    void fitLabel();

    std::string labelText;
    Color labelColor = engine::white;
    TextAlign labelAlignment = TextAlign::center;
    int labelFontSize = 16;
    Font fontName;
    double labelVerticalCenter = 0;
    std::optional<double> labelHorizontalCenter;
    double labelSpecialWidth = -1;
    bool labelWordWrap = false, labelShadowEnabled = true, disabled = false;
};
