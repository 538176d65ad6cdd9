#pragma once
#include "social/FriendRowView.h"

/** A small face, the state below the name, and words to tap that tell by their colour what they do. */
class PistiFriendRow : public FriendRowView {
public:
    explicit PistiFriendRow(SocialPage page);
    void showState(bool isOnline) override;
    Ref<MButton> addButton(Meaning meaning) override;

protected:
    void initialize() override;

private:
    Rectangle nextButtonPlace();

    std::size_t buttons = 0;
};
