// How packets describe a player. Most put these groups in a row, some with other fields between them.
#pragma once
#include "model/Player.h"
#include "protocol/Fields.h"

namespace fields {

inline void identity(Body& body, Player& player) {
    player.playerIndex = body.readInt();
    player.facebookID = text(body);
    player.facebookName = text(body);
}

inline void abilitiesAndWins(Body& body, Player& player) {
    player.isVIP = body.readBoolean();
    player.isSHIELD = body.readBoolean();
    player.win = body.readInt();
    player.isBOOST = body.readBoolean();
}

inline void picture(Body& body, Player& player) {
    player.prefersPicture = body.readByte();
    player.pictureIndex = body.readByte();
    player.userFacebookID = text(body);
}

}  // namespace fields
