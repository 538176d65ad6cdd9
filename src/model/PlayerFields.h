// How packets describe a player. Most put these groups in a row, some with other fields between them.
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

/** What we have chosen shows everywhere at once, whatever a list still says of us. */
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
