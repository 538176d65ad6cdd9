#pragma once
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "model/ClubData.h"

/**
 * Stores all data about clubs: the clubs themselves, the latest lists of clubs and players, and the times of
 * our latest requests. Packets from the server fill it, see `clubs/ClubReaders.h`.
 */
class ClubDatabase {
public:
    using Club = std::shared_ptr<ClubData>;
    using PlayerRecord = std::shared_ptr<Player>;

    // ---- Clubs and their players

    static Club findOrCreateNewData(double clubID);
    /** Stores a club's name and emblem from a packet about something else, for
     * example a player's statistics. */
    static void addData(double clubID, const std::string& name, int amblemIndex);
    static const std::vector<Club>& allClubs() { return dataArray; }
    /** Returns the club that we are a member of, or null. */
    static Club ourClub();
    static bool amILeaderInMyClan();
    static bool isPlayerInOurClub(const std::string& accountId);

    /** Returns the record of a player who writes in the club's chat or applies to the club. If the player
     * isn't a member, the client creates a record and asks the server for the player's name once. */
    static PlayerRecord findMemberOrCreateAdditionalMember(ClubData& club, const std::string& accountId);
    /** A player whose name and picture have arrived from the server, and a club. The player has written in
     * the club's chat or applied to join the club. */
    struct Introduced {
        Club club;
        PlayerRecord player;
    };
    static std::vector<Introduced> playerInfoArrived(const Player& details);

    static constexpr double onlineNow = 1, neverTold = -1;
    /** Returns `onlineNow`, `neverTold`, or the time when the member was last
     * online, by this device's clock. */
    static double getLastOnlineTimeOfPlayer(const std::string& accountId);
    /** The values that getLastOnlineTimeOfPlayer() returns, by account. */
    static inline std::map<std::string, double, std::less<>> memberOnlineStates;

    /** Gives each known chat line the time that it had when it first arrived. Otherwise a slow packet
     * could give an old line a later time, and the line would be unread again. `lines` must contain all
     * lines that the club has now. */
    static void keepFirstTimes(const ClubData& club, std::vector<ClubChatMessage>& lines);

    // ---- Lists from the server

    static inline Received<Club> suggestedClubs, searchedClubs, leaderClubs;
    /** The end of the season as a text from the server, which is shown unchanged. */
    static inline std::string currentSeasonEndDate;
    static inline Received<RankedPlayer> leaderboardPlayersBySeasonPoint,
        leaderboardPlayersBySeasonGameAmount;
    static inline Received<ClubSeasonEndData> leaderboardChampionsClubs, leaderboardChampionsPlayersByPoint,
        leaderboardChampionsPlayersByGameAmount;

    /** Players can buy league points for their club with gold. After each purchase, we can't buy points again
     * until this time, which is measured by this device's clock. */
    static inline double buyPointButtonWillBeActivatedAtMillis = 0;
    /** The number of league points that we bought for our club at our last purchase. */
    static inline int lastBoughtPointAmount = 0;

    /** The number of unread chat lines and the number of new applications to join our club at the last count.
     * -1 before the first count. */
    static inline int lastResultAmountChat = -1, lastResultAmountApplication = -1;

    // ---- At a login

    /** Removes all clubs at a login, because they may have changed since the last login. */
    static void reset();
    /** Removes all data of the last account after another account has signed in. */
    static void forgetLastAccount();

    // ---- Requests, implemented in ClubRequests.cpp. A request is dropped if it follows the last
    // one of its kind too soon.

    static void sendClubLeavePacket();
    /** Asks to join the club. If the club isn't open, its leader may refuse. */
    static void sendJoinPacket(const ClubData& club);
    /** Requests the club's details, unless the client has requested or received them in the last minute.
     * Shortly after a request for another club, the new request waits. Only the latest waiting request is
     * sent. */
    static void requestInfo(const Club& club);
    static void sendApplicationReply(const std::string& accountId, bool isAccepted);
    /** The member whom the leader wants to remove from the club, while the client asks for a confirmation. */
    static inline PlayerRecord lastDiscardMemberPanelOpenedForPlayer;
    static void sendDiscardMemberPacket();
    static void sendBuyPointPacket(int gold);
    static void requestSeasonInformation(const ClubData& club);
    static void requestPlayerSeasonPointLeaderboard();
    static void requestPlayerSeasonGameAmountLeaderboard();
    static void requestLeaderboardChampions();

private:
    static void sendWaitingInfoRequest();

    static inline std::vector<Club> dataArray;
    /** Players who aren't members of a club, but have written in its chat or applied to join it. The key is
     * the club's ID. */
    static inline std::map<double, std::vector<PlayerRecord>> additionalMembersForChat;
    /** When each chat line was written, as calculated when the line first arrived. The keys are the club's ID
     * and then the line's ID. */
    static inline std::map<double, std::map<double, double>> firstTimesOfLines;
    static inline Club clubDataToRequest;
    static inline bool isFirstReset = true;
};
