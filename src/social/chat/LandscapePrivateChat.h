#pragma once
#include "social/chat/PrivateChatView.h"

/** What was said at the left, what can be done at the right. */
class LandscapePrivateChat : public PrivateChatView {
public:
    LandscapePrivateChat();
    void setTexts() override;

protected:
    void initialize() override;
};
