#pragma once
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "model/ClubData.h"

/**
 * Everything that we know of clubs, for the whole run: each club's record, the last lists of clubs and of
 * players, and what we asked for a moment ago. The club packets fill it, see `clubs/ClubReaders.h`.
 */
class ClubDatabase {
public:
    using Club = std::shared_ptr<ClubData>;
    using PlayerRecord = std::shared_ptr<Player>;

    // ---- Clubs and their people

    static Club findOrCreateNewData(double clubID);
    /** What other packets tell of a club in passing. */
    static void addData(double clubID, const std::string& name, int amblemIndex);
    static const std::vector<Club>& allClubs() { return dataArray; }
    /** The club that we are in, or none. */
    static Club ourClub();
    static bool amILeaderInMyClan();
    static bool isPlayerInOurClub(const std::string& accountId);

    /** Somebody who writes in a club or asks to join it. Who isn't a member is asked for, once. */
    static PlayerRecord findMemberOrCreateAdditionalMember(ClubData& club, const std::string& accountId);
    /** The answer: whom did we wait for, and in which clubs? */
    struct Introduced {
        Club club;
        PlayerRecord player;
    };
    static std::vector<Introduced> playerInfoArrived(const Player& details);

    static constexpr double onlineNow = 1, neverTold = -1;
    /** Those two, or when the member was last seen, on our clock. */
    static double getLastOnlineTimeOfPlayer(const std::string& accountId);
    /** By account. */
    static inline std::map<std::string, double, std::less<>> memberOnlineStates;

    /** A line that we have heard before keeps the time that it got first: a slower packet doesn't make it new
     * again. `lines` are all lines that the club has now. */
    static void keepFirstTimes(const ClubData& club, std::vector<ClubChatMessage>& lines);

    // ---- Lists

    static inline Received<Club> suggestedClubs, searchedClubs, leaderClubs;
    /** As the server writes it. */
    static inline std::string currentSeasonEndDate;
    static inline Received<RankedPlayer> leaderboardPlayersBySeasonPoint,
        leaderboardPlayersBySeasonGameAmount;
    static inline Received<ClubSeasonEndData> leaderboardChampionsClubs, leaderboardChampionsPlayersByPoint,
        leaderboardChampionsPlayersByGameAmount;

    // League points for gold: when we may buy again, on our clock, and what we got last
    static inline double buyPointButtonWillBeActivatedAtMillis = 0;
    static inline int lastBoughtPointAmount = 0;

    /** How much was new at the last count; -1 before the first. */
    static inline int lastResultAmountChat = -1, lastResultAmountApplication = -1;

    // ---- Logins

    /** Every club may have changed. */
    static void reset();
    /** Another account than the last one signed in: what was the last one's goes. */
    static void forgetLastAccount();

    // ---- Requests (ClubRequests.cpp). One that comes too soon after the last of its kind is dropped.

    static void sendClubLeavePacket();
    /** The leader may refuse us if the club isn't open. */
    static void sendJoinPacket(const ClubData& club);
    /** Goes out a little later if it must: then only the club that was asked for last. A club that answered
     * a moment ago isn't asked again. */
    static void requestInfo(const Club& club);
    static void sendApplicationReply(const std::string& accountId, bool isAccepted);
    /** Whom the last question was about. */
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
    /** People of a club's chat and applications who aren't its members, by the club. */
    static inline std::map<double, std::vector<PlayerRecord>> additionalMembersForChat;
    /** Of each line of a club, by both ids. */
    static inline std::map<double, std::map<double, double>> firstTimesOfLines;
    static inline Club clubDataToRequest;
    static inline bool isFirstReset = true;
};
