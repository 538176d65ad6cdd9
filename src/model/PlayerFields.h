// Readers for the groups of fields that describe a player in a packet. In most packets these groups follow
// each other. Some packets have other fields between them.
#pragma once
#include "model/OurPlayer.h"
#include "protocol/Fields.h"

namespace fields {

inline void identity(Body& body, Player& player) {
    player.playerIndex = body.readInt();
    player.facebookID = text(body);
    player.facebookName = name(body);
}

inline void abilitiesAndWins(Body& body, Player& player) {
    player.isVIP = body.readBoolean();
    player.isSHIELD = body.readBoolean();
    player.win = body.readInt();
    player.isBOOST = body.readBoolean();
}

/** If `player` is our own record, gives it the picture that we have chosen. A list from the server may
 * still contain the old one. */
inline void takeOurPicture(Player& player) {
    if (player.playerIndex != OurPlayer::us.playerIndex) return;
    player.prefersPicture = OurPlayer::us.prefersPicture;
    player.pictureIndex = OurPlayer::us.pictureIndex;
    player.userFacebookID = OurPlayer::us.userFacebookID;
}

inline void picture(Body& body, Player& player) {
    player.prefersPicture = body.readByte();
    player.pictureIndex = body.readByte();
    player.userFacebookID = text(body);
    takeOurPicture(player);
}

}  // namespace fields
