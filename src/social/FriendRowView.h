#pragma once
#include "social/SocialPages.h"
#include "ui/FittedText.h"

class KisiResimGostericiS;
class MButton;
class Player;

/** One look of a social page's rows: LandscapeFriendRow or PistiFriendRow. The row itself decides what
 * happens. */
class FriendRowView : public Control {
public:
    enum class Meaning { neutral, good, bad };

    explicit FriendRowView(SocialPage page) : page(page) {}

    void show(const std::shared_ptr<Player>& player);
    virtual void showState(bool isOnline);
    /** The next one of the row. */
    virtual Ref<MButton> addButton(Meaning meaning) = 0;
    /** Shows its text alone while a request is on its way. Buttons count from 0. */
    virtual void setBusy(std::size_t /*button*/, bool /*isBusy*/) {}

protected:
    /** Only friends are told to be online. */
    bool hasState() const { return page == SocialPage::friends; }
    void addAvatar(const Rectangle& place);
    void placeButton(const Ref<MButton>& button, const Rectangle& place);

    const SocialPage page;
    Ref<KisiResimGostericiS> avatar;
    FittedText nameLabel, stateLabel;
};
