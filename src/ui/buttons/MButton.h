#pragma once
#include <any>

#include "ui/buttons/MTouchObject.h"

/**
 * The button of every screen: a picture, another one while it is pressed, and a text. Listen to
 * `Event::triggered`. Its kinds stand in MButtonVariants.h, MButtonSwitch.h, MButtonDown.h and MButtonIcon.h.
 *
 * The settings of the label count when they are made before the button gets to the stage; a kind's own
 * pictures are set when it gets there, so others are given to it afterwards.
 */
class MButton : public MTouchObject {
public:
    enum class Font { impact, arial, ubuntu };

    /** Design units. */
    MButton(double width, double height);
    void setNewSize(double width, double height);

    void setText(const std::string& text);
    const std::string& getLabelText() const { return labelText; }

    /** Also later. */
    void setLabelColor(Color color);
    void setLabelAlignment(TextAlign align) { labelAlignment = align; }
    /** Design units. */
    void setLabelFontSize(int size) { labelFontSize = size; }
    void setFontName(Font font) { fontName = font; }
    void setWordWrap(bool on) { labelWordWrap = on; }
    void setLabelShadowEnabled(bool on) { labelShadowEnabled = on; }
    // Design units
    void setLabelVerticalCenter(double offset) { labelVerticalCenter = offset; }
    void setLabelHorizontalCenter(double offset) { labelHorizontalCenter = offset; }
    /** Instead of the button's width. */
    void setLabelSpecialWidth(double width) { labelSpecialWidth = width; }

    /** The button owns its pictures, sizes them to itself and disposes those that are replaced. */
    void setBackground(const Ref<Node>& picture);
    void setHighlightedBackground(const Ref<Node>& picture);
    /** Both at once, as plain pictures. */
    void setPictures(const engine::TextureRef& up, const engine::TextureRef& down);
    void setAlphaBackground(double alpha);
    void setAlphaHighlightedBackground(double alpha);

    /** Ignores touches; unlike with setEnabled, nobody else reads or sets this. */
    void setDisabled(bool value);
    bool isDisabled() const { return disabled; }

    /** Shows a hidden button half a second from now. */
    void addDelayedVisibilityTween();

    /** For whoever made it: what the button stands for. */
    std::any myAddOnData;

protected:
    void initialize() override;
    void draw() override { myDraw(); }
    bool hearsTouches() const override { return !disabled && MTouchObject::hearsTouches(); }
    void stateChanged() override;

    virtual void createLabel();
    /** Fits the pictures and the label to the button. */
    virtual void myDraw();

    /** Takes the picture's place, and disposes what was there. */
    void swapPicture(Ref<Node>& slot, const Ref<Node>& picture, std::size_t depth);

    Ref<Node> background, highlightedBackground;
    Ref<engine::Group> labelcontainer;
    Ref<Label> label;
    bool labelCreationOn = true;
    /** The pressed picture covers the label, too. */
    bool addHighlightedBackgroundAtTop = false;

private:
    TextStyle labelStyle() const;
    /** Upright screens have narrow buttons: long labels get smaller there. */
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
