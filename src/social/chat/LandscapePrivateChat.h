#pragma once
#include "social/chat/PrivateChatView.h"

/** The window of a private chat in the landscape games. The messages are at the left
 * and the buttons at the right. */
class LandscapePrivateChat : public PrivateChatView {
public:
    LandscapePrivateChat();
    void setTexts() override;

protected:
    void initialize() override;
};
