#pragma once
#include <functional>
#include <memory>

#include "ui/FittedText.h"
#include "ui/lists/MItemRendererBase.h"

class KisiResimGostericiS;
class Player;

/**
 * A row that shows a player. It is used in the saloon's list, in the list of players to invite, and in
 * the list of players who wait for a tournament.
 */
class MItemRendererOkeyViewPlayer : public MItemRendererBase {
public:
    enum class Use { saloon, inviter, tournament };
    /** The function that is called with the player after a tap on the button "Invite". */
    using Invite = std::function<void(const std::shared_ptr<Player>&)>;

    explicit MItemRendererOkeyViewPlayer(Use use = Use::saloon, Invite invite = {});

protected:
    void initialize() override;
    void commitData() override;

private:
    void addInviteButton();
    void stateChanged();

    const Use use;
    const Invite invite;
    Ref<Image> plain, pressed;
    Ref<KisiResimGostericiS> avatar;
    Ref<Image> profileImgFrame, crownImage, inGameImage;
    FittedText nameLabel, goldLabel;
};
