#pragma once
#include "engine/controls/Label.h"
#include "engine/tree/Press.h"

namespace engine {

/**
 * A button with a background picture (its skin), a text and an icon. It sends the bubbling event
 * `triggered` when the player presses the button and lifts the finger over it. Without a set size, the
 * button fits its content.
 */
class Button : public Control {
public:
    Button();

    /** Disposes the old picture. The new one is stretched to the button's size. */
    void setSkin(const Ref<Node>& picture);
    void setPressedSkin(const Ref<Node>& picture);
    void setIcon(const Ref<Node>& picture);
    void setText(const std::string& text) { buttonLabel->setText(text); }
    Label& label() const { return *buttonLabel; }
    const Ref<Node>& icon() const { return buttonIcon; }
    void setPaddings(const Paddings& value);
    const Paddings& paddings() const { return edges; }
    bool isPressed() const { return press.isHeld(); }

protected:
    void initialize() override;
    void draw() override;
    bool measuresItself() const override { return !isWidthSet || !isHeightSet; }
    void contentChanged() override;
    /** Called when the button's size is known. Places the text and the icon side by side in the middle. */
    virtual void placeContent();

private:
    void onTouch(Event& event);
    void swap(Ref<Node>& slot, const Ref<Node>& picture, std::size_t index);
    Size contentSize() const;

    Ref<Node> skin, pressedSkin, buttonIcon;
    Ref<Label> buttonLabel;
    Paddings edges;
    Press press;
};

}  // namespace engine
