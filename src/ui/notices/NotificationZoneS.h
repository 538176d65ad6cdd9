#pragma once
#include "ui/notices/NoticeBand.h"

/** The passing notice, which slides in from above; or the login notice, which fades in near the bottom. */
class NotificationZoneS : public NoticeBand {
public:
    explicit NotificationZoneS(bool isLoginNotificationZone = false);

protected:
    void initialize() override;

private:
    bool isLoginNotificationZone;
};

/** The kind of the login notice among the manager's panels. */
struct LoginNotice;
