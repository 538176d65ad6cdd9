#pragma once
#include "social/FriendRowView.h"

/** A framed face, the state beside the name, and blue buttons. */
class LandscapeFriendRow : public FriendRowView {
public:
    explicit LandscapeFriendRow(SocialPage page);
    Ref<MButton> addButton(Meaning meaning) override;

protected:
    void initialize() override;

private:
    std::size_t buttons = 0;
};
