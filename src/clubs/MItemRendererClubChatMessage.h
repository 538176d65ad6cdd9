#pragma once
#include "model/ClubData.h"
#include "ui/FittedText.h"
#include "ui/players/FramedAvatar.h"

class ClubAmblem;
class MButton;

/** A line of the club's chat: our own message, the message of another player, or an event in the club. */
class MItemRendererClubChatMessage : public ListRow {
public:
    MItemRendererClubChatMessage();

    /** Describes an event in the club in the player's language. Returns "" for kinds of events that the
     * client doesn't know. */
    static std::string sentenceOf(const ClubChatMessage& event);

protected:
    void initialize() override;
    void commitData() override;

private:
    void showSender();

    FramedAvatar face;
    Ref<MButton> faceButton;
    Ref<ClubAmblem> clubAmblem;
    Ref<Image> tail, balloon;
    Ref<Scale9Image> ownBalloon;
    FittedText nameLabel, ageLabel, textLabel;
};
