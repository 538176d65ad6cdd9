#pragma once
#include "ui/notices/NoticeBand.h"

/** The general notice, which slides in from above, or the login notice, which fades in near the bottom. */
class NotificationZoneS : public NoticeBand {
public:
    explicit NotificationZoneS(bool isLoginNotificationZone = false);

protected:
    void initialize() override;

private:
    /** Keeps the notice in the middle of the window after a resize. */
    void fitStage();

    const bool isLoginNotificationZone;
};

/** The kind of the login notice in PanelSlots. It distinguishes this notice from the general one, which has
 * the same class. */
struct LoginNotice;
