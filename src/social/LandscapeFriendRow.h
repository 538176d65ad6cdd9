#pragma once
#include "social/FriendRowView.h"

/** A framed face with a dot for the state, which is also told in words, and blue buttons. */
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
    /** What each button means, if it has a sign. */
    std::vector<Ref<Image>> signs;
};
