#include "ui/screens/FrontPanel.h"

namespace {

/** Whether another node covers the field. The boxes of the sign-in screen can cover each other. */
bool isCovered(const TextInput& field) {
    return !field.contains(field.stage()->nodeAt(field.stageBox().centre()));
}

TextInput* firstFieldIn(Node& node) {
    if (!node.isVisible()) return nullptr;
    if (auto* field = dynamic_cast<TextInput*>(&node)) return isCovered(*field) ? nullptr : field;
    const auto* container = dynamic_cast<Container*>(&node);
    for (std::size_t i = 0; container && i < container->childCount(); ++i)
        if (TextInput* field = firstFieldIn(*container->childAt(i))) return field;
    return nullptr;
}

}  // namespace

Ref<Panel> frontPanelIn(const Container& screens) {
    for (std::size_t above = screens.childCount(); above-- > 0;) {
        auto* const panel = dynamic_cast<Panel*>(screens.childAt(above));
        if (panel && panel->isVisible()) return panel;
    }
    return {};
}

void giveCursorTo(const Ref<Node>& panel) {
    if (!panel || Start::isMobile() || !panel->isOnStage() || panel->stage()->focused()) return;
    if (TextInput* field = firstFieldIn(*panel)) field->setFocus();
}
