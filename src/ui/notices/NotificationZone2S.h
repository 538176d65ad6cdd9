#pragma once
#include "ui/notices/NoticeBand.h"

/** The fading notice in the middle of the 101 table, which keeps several and gives a text to an idle one. */
class NotificationZone2S : public NoticeBand {
public:
    void setTextAndAnimate(const std::string& text);
    /** From a text until it has faded out again. */
    bool isAnimationActive() const { return isActive; }

protected:
    void initialize() override;
    void startFinish() override { isActive = false; }

private:
    bool isActive = false;
};
