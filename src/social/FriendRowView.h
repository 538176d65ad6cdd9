#pragma once
#include "social/SocialPages.h"
#include "ui/FittedText.h"

class KisiResimGostericiS;
class MButton;
class Player;

/** The look of a row on the social pages. LandscapeFriendRow and PistiFriendRow are its two versions.
 * MItemRendererFriendsData decides what the buttons do. */
class FriendRowView : public Control {
public:
    enum class Meaning { neutral, good, bad };

    explicit FriendRowView(SocialPage page) : page(page) {}

    void show(const std::shared_ptr<Player>& player);
    virtual void showState(bool isOnline);
    /** Adds another button to the row. Its colour or sign depends on `meaning`. */
    virtual Ref<MButton> addButton(Meaning meaning) = 0;
    /** While the server handles a request, the sign on the button is hidden and only the text is shown.
     * `button` is 0 for the first button. */
    virtual void setBusy(std::size_t /*button*/, bool /*isBusy*/) {}

protected:
    /** Whether the row shows the player's state (online or offline). The server reports
     * this state for friends only. */
    bool hasState() const { return page == SocialPage::friends; }
    void addAvatar(const Rectangle& place);
    void placeButton(const Ref<MButton>& button, const Rectangle& place);

    const SocialPage page;
    Ref<KisiResimGostericiS> avatar;
    FittedText nameLabel, stateLabel;
};
