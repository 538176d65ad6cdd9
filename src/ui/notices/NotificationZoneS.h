#pragma once
#include "ui/notices/NoticeBand.h"

/** The passing notice, which slides in from above; or the login notice, which fades in near the bottom. */
class NotificationZoneS : public NoticeBand {
public:
    explicit NotificationZoneS(bool isLoginNotificationZone = false);

protected:
    void initialize() override;

private:
    /** The notice is made once a run, and stands in the middle of whatever the window becomes. */
    void fitStage();

    const bool isLoginNotificationZone;
};

/** The kind of the login notice among the manager's panels. */
struct LoginNotice;
