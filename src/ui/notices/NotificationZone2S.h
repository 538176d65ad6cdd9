#pragma once
#include "ui/notices/NoticeBand.h"

/** A notice that fades in and out in the middle of the 101 table. The table has several of them and shows
 * each text in one that is free. */
class NotificationZone2S : public NoticeBand {
public:
    void setTextAndAnimate(const std::string& text);
    /** Whether a text is visible, fading in or fading out. */
    bool isAnimationActive() const { return isActive; }

protected:
    void initialize() override;
    void startFinish() override { isActive = false; }

private:
    bool isActive = false;
};
