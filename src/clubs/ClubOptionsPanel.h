#pragma once
#include "clubs/ClubWindow.h"

class ButtonNotificationRound;

/** The menu of our own club. The club's leader sees more buttons than the other members. */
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
