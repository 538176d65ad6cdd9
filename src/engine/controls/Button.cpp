#include "engine/controls/Button.h"

#include "engine/tree/Layout.h"

namespace engine {

Button::Button() : buttonLabel(add(make<Label>())) {}

void Button::swap(Ref<Node>& slot, const Ref<Node>& picture, std::size_t index) {
    if (slot) slot->dispose();
    slot = picture;
    if (picture) addAt(picture, index);
    invalidate();
}

void Button::setSkin(const Ref<Node>& picture) { swap(skin, picture, 0); }
void Button::setPressedSkin(const Ref<Node>& picture) { swap(pressedSkin, picture, skin ? 1 : 0); }
void Button::setIcon(const Ref<Node>& picture) { swap(buttonIcon, picture, childCount()); }

void Button::setPaddings(const Paddings& value) {
    edges = value;
    invalidate();
}

void Button::initialize() {
    on(Event::touched, this, &Button::onTouch);
    on(Event::removedFromStage, this, [this] {
        press.forget();
        invalidate();
    });
}

void Button::onTouch(Event& event) {
    const bool wasPressed = isPressed();
    const bool isTap = press.hear(event, *this) == Press::News::tapped;
    if (isPressed() != wasPressed) invalidate();
    if (isTap) send(Event::triggered, true);
}

void Button::contentChanged() {
    if (!isArranging()) invalidate();
}

Size Button::contentSize() const {
    const Size text{buttonLabel->width(), buttonLabel->height()};
    if (!buttonIcon) return text;
    return {text.width + buttonIcon->width(), std::max(text.height, buttonIcon->height())};
}

void Button::draw() {
    const Size content = contentSize(), before = own;
    if (!isWidthSet) own.width = content.width + edges.across();
    if (!isHeightSet) own.height = content.height + edges.down();
    if (own != before) boxChanged();

    for (const Ref<Node>& picture : {skin, pressedSkin})
        if (picture) picture->resizeTo(own);
    if (pressedSkin) pressedSkin->setVisible(isPressed());
    if (skin) skin->setVisible(!pressedSkin || !isPressed());
    placeContent();
}

void Button::placeContent() {
    const double across = own.width - edges.across(), down = own.height - edges.down();
    const auto top = [&](const Node& node) {
        return edges.top + alignedOffset(Align::middle, down - node.height());
    };
    const double left = edges.left + alignedOffset(Align::middle, across - contentSize().width);
    buttonLabel->moveTo({left, top(*buttonLabel)});
    if (buttonIcon) buttonIcon->moveTo({left + buttonLabel->width(), top(*buttonIcon)});
}

}  // namespace engine
