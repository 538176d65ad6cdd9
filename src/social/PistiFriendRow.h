#pragma once
#include "social/FriendRowView.h"

/** The row of a friend in Pişti. It has a small face, the name with the state below it, and
 * coloured texts instead of buttons. */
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
