#pragma once
#include "clubs/ClubWindow.h"

class ButtonNotificationRound;

/** What members can do with their club; its leader can do more. */
class ClubOptionsPanel : public ClubWindow {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }
    bool isAboutOurClub() const override { return true; }

    ClubOptionsPanel();

    void refreshNotificationCount();

protected:
    void initialize() override;

private:
    template <class Button>
    Ref<MButton> addOption(const char* textKey, const engine::TextureRef& sign, std::function<void()> act);

    int options = 0;
    Ref<ButtonNotificationRound> applicationsCounter;
};
