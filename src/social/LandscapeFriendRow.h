#pragma once
#include "social/FriendRowView.h"

/** The row of a friend in the landscape games. It has a framed face with a coloured dot for the state, the
 * state in words, and blue buttons. */
class LandscapeFriendRow : public FriendRowView {
public:
    explicit LandscapeFriendRow(SocialPage page);
    void showState(bool isOnline) override;
    Ref<MButton> addButton(Meaning meaning) override;
    void setBusy(std::size_t button, bool isBusy) override;

protected:
    void initialize() override;

private:
    Ref<Image> frame, stateDot;
    /** The sign on each button, or null for a button without a sign. */
    std::vector<Ref<Image>> signs;
};
