#pragma once
#include <memory>
#include <string>

#include "facades/Vocabulary.h"

class Player;

enum class BadgeForm { general, gameBig, gameSmall, gameOkey, gameOkeyVertical };

/** The data that a badge shows. Both looks of the badge use the same data. */
struct BadgeNews {
    static constexpr int noSeat = -1, noCards = -1;

    std::shared_ptr<Player> player;
    std::string name, points;
    /** True if `points` contains the score in a game of Rummy 500 instead of the player's gold. */
    bool isScore = false;

    // The state of the player's seat at our table. In lists, a badge belongs to no seat, and `hasSeat` is
    // false.
    bool hasSeat = false, isGameStarted = false;
    int serverSeat = noSeat;
    /** The points of the player's team in a game of Pişti. */
    int teamPoints = 0;
    /** The number of cards in an opponent's hand, or `noCards` if the badge doesn't show it. */
    int cardAmount = noCards;

    bool isEmptySeat() const { return hasSeat && !player && !isGameStarted; }
    /** Whether the player at this seat is ready for the game or has the turn. */
    bool isGreen() const;
};

/** One of the two looks of the badge: LandscapeBadge or PistiBadge. KisiGostericiS provides the data. */
class BadgeView : public Control {
public:
    /** Places the parts of the badge. The view must already have the size that belongs to the form. */
    virtual void layOut(BadgeForm form) = 0;
    virtual void show(const BadgeNews& news) = 0;
};
