#pragma once
#include "model/ClubData.h"
#include "ui/FittedText.h"
#include "ui/players/FramedAvatar.h"

class ClubAmblem;
class MButton;

/** A line of the club's chat: in our own colour, in that of others, or what happened in the club. */
class MItemRendererClubChatMessage : public ListRow {
public:
    MItemRendererClubChatMessage();

    /** What a line says about the club's life, in the player's language; "" if we don't know such events. */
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
