#pragma once
#include "social/chat/PrivateChatView.h"

/** The window of a private chat in Pişti. It is small and white, with the
 * buttons beside the partner's face. */
class PistiPrivateChat : public PrivateChatView {
public:
    PistiPrivateChat();

protected:
    void initialize() override;
};
