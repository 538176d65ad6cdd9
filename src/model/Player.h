#pragma once
#include <memory>
#include <string>

#include "model/PlayerPicture.h"
#include "model/PlayerStatistics.h"

/** Who a player is: what a view of anybody shows. */
struct PlayerProfile : PlayerStatistics {
    /** The server's index of the player while signed in; the key in saloon, table and statistics packets. */
    int playerIndex = 0;
    /** The account; the key in chat, friend, block and club packets. */
    std::string facebookID = "0";
    std::string facebookName = "?";
    /** In the social network; the key of the picture links. */
    std::string userFacebookID;
    /** 1 shows the remote picture, anything else the built-in avatar of that number. */
    int prefersPicture = 1;
    int pictureIndex = 1;
    bool isVIP = false, isSHIELD = false, isBOOST = false;
    int level = 1;
    bool gotStats = false;
};

/**
 * Anybody whom the client meets. Two records are the same player only if they are the same object. What a
 * list shows beside its players stands in `ListedPlayers.h`.
 */
class Player : public PlayerProfile {
public:
    Player() = default;
    /** A fresh record of the same player: no pictures lent yet, nothing marked, nothing asked. */
    explicit Player(const PlayerProfile& profile) : PlayerProfile(profile) {}

    bool facebookAccountVerified = true;
    bool inGame = false;
    bool isTableChatEnabled = true;
    bool isInviteEnabled = true;
    /** Lost the connection and may come back. */
    bool waitingUserToReconnectToServer = false;
    /** Gone for good; a bot plays the seat. */
    bool disconnectedBotIsPlaying = false;

    /** When statistics were last asked for or stored. */
    double lastStatsGetTime = 0;

    /** Whether the remote picture may be shown: beginners' pictures are hidden, except our own and our
     * friends'. */
    bool canShowPicture() const;
    void makeCanShowProfileTrue() { canShowProfileTrueMaker = true; }
    /** Kept with the player, so that a list loads each picture once, however its rows are reused. */
    LentPictures lentPictures;

    std::string getInGameText() const;
    /** "5.3.2019", in local time. */
    std::string getGameStartDate() const;

    /** Asks for the statistics, unless that was a moment ago; true when it did. */
    bool requestAdditionalPlayerInfoFromServer();
    void receivedStats(const PlayerStatistics& statistics);

private:
    bool canShowProfileTrueMaker = false;
};
