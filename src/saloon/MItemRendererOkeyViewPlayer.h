#pragma once
#include <functional>
#include <memory>

#include "ui/FittedText.h"
#include "ui/lists/MItemRendererBase.h"

class KisiResimGostericiS;
class Player;

/** A player as a row: of the saloon's list, of the players to invite, or of those who wait for a tournament.
 */
class MItemRendererOkeyViewPlayer : public MItemRendererBase {
public:
    enum class Use { saloon, inviter, tournament };
    /** What the inviter's button does with the player. */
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
