#pragma once
#include "social/chat/PrivateChatView.h"

/** A small white window; what can be done stands beside the partner's face. */
class PistiPrivateChat : public PrivateChatView {
public:
    PistiPrivateChat();

protected:
    void initialize() override;
};
