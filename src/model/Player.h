#pragma once
#include <memory>
#include <string>

#include "model/PlayerPicture.h"
#include "model/PlayerStatistics.h"

/** The data of a player that views show, for example the profile popup. */
struct PlayerProfile : PlayerStatistics {
    /** The server's number for the player while the player is signed in. Packets about saloons,
     * tables and statistics use it. */
    int playerIndex = 0;
    /** The player's account. Packets about chat, friends, blocked players and clubs use it. */
    std::string facebookID = "0";
    std::string facebookName = "?";
    /** The player's ID in the social network, which is part of the links to pictures. */
    std::string userFacebookID;
    /** 1: the player's own picture is shown. Any other value: the built-in avatar `pictureIndex` is shown. */
    int prefersPicture = 1;
    int pictureIndex = 1;
    bool isVIP = false, isSHIELD = false, isBOOST = false;
    int level = 1;
    bool gotStats = false;
};

/**
 * A player whom the client knows. The same player can have several records, for example one in the saloon and
 * one in a club. Additional values for the rows of lists are in `ListedPlayers.h`.
 */
class Player : public PlayerProfile {
public:
    Player() = default;
    /** Creates a new record with a copy of the profile. The pictures and all other members aren't copied. */
    explicit Player(const PlayerProfile& profile) : PlayerProfile(profile) {}

    bool facebookAccountVerified = true;
    bool inGame = false;
    bool isTableChatEnabled = true;
    bool isInviteEnabled = true;
    /** The player has lost the connection and may return. */
    bool waitingUserToReconnectToServer = false;
    /** The player won't return, and a computer player plays in this seat. */
    bool disconnectedBotIsPlaying = false;

    /** When we last requested or received the player's statistics, in milliseconds. */
    double lastStatsGetTime = 0;

    /** Whether the player's own picture may be shown. Beginners' pictures are hidden, except
     * our own and our friends'. */
    bool canShowPicture() const;
    void makeCanShowProfileTrue() { canShowProfileTrueMaker = true; }
    /** The pictures belong to the player and not to a row of a list, because rows are reused for other
     * players. So each picture is loaded only once. */
    LentPictures lentPictures;

    std::string getInGameText() const;
    /** Returns the date on which the account was created, such as "5.3.2019", in local time. */
    std::string getGameStartDate() const;

    /** Requests the player's statistics, unless they were requested or received a moment ago. Returns true
     * if the request was sent. */
    bool requestAdditionalPlayerInfoFromServer();
    void receivedStats(const PlayerStatistics& statistics);

private:
    bool canShowProfileTrueMaker = false;
};
