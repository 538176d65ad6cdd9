#include "ui/screens/PanelSlots.h"

#include "engine/tree/TapShield.h"
#include "model/OurPlayer.h"
#include "ui/screens/FrontPanel.h"

void PanelSlots::bringUp(const Ref<Node>& panel) {
    const auto dialog = panel.as<Panel>();
    if (dialog && dialog->whenGameBegins() == Panel::waits && OurPlayer::IsGameStarted()) return;
    // If the panel appears without a touch, taps on it are ignored for a moment. The player may have aimed
    // at something behind the panel.
    if (!panel->isVisible() && !engine::isTouchBeingTold()) engine::shieldFromTaps(*panel);
    if (dialog && !panel->isVisible()) dialog->appear();
    panel->setVisible(true);
    manager.makeForemostComponent(panel.get());
    giveCursorTo(panel);
}

void PanelSlots::putAs(const void* kind, const Ref<Node>& panel) {
    std::erase_if(open, [](const Open& each) { return !each.panel; });
    // The panel is stored in `open` before the screen manager initializes it, because the panel's
    // `initialize()` may already search for the panel there.
    open.push_back({kind, panel});
    manager.add(panel);
    watchTurns();
}

Ref<Node> PanelSlots::first(const void* kind) const {
    for (const Open& each : open)
        if (each.kind == kind && each.panel) return each.panel;
    return {};
}

std::vector<Ref<Node>> PanelSlots::every(const void* kind) const {
    std::vector<Ref<Node>> found;
    for (const Open& each : open)
        if (each.kind == kind && each.panel) found.push_back(each.panel);
    return found;
}

bool PanelSlots::removeAll(const void* kind) {
    const auto found = every(kind);
    for (const auto& panel : found) panel->dispose();
    return !found.empty();
}
