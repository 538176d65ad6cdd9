#pragma once
#include "engine/controls/Label.h"
#include "engine/tree/Press.h"

namespace engine {

/**
 * A plain button: a skin, another while it is pressed, a text and an icon. It sends `triggered`, which
 * bubbles, when a finger that began on it is lifted over it. Without a size it fits its content.
 */
class Button : public Control {
public:
    Button();

    /** Pictures take the button's size; each takes the place of the one before, which is disposed. */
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
    /** Gives label and icon their places, once the size is known: side by side in the middle. */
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
