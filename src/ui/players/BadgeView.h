#pragma once
#include <memory>
#include <string>

#include "facades/Vocabulary.h"

class Player;

enum class BadgeForm { general, gameBig, gameSmall, gameOkey, gameOkeyVertical };

/** What a badge has to tell, whichever way it looks. */
struct BadgeNews {
    static constexpr int noSeat = -1, noCards = -1;

    std::shared_ptr<Player> player;
    std::string name, points;
    /** In a game of Rummy the score takes the place of the gold. */
    bool isScore = false;

    // Of a seat at our table; nobody has one in a list.
    bool hasSeat = false, isGameStarted = false;
    int serverSeat = noSeat;
    /** Of the side, in Pişti. */
    int teamPoints = 0;
    /** In an opponent's hand. */
    int cardAmount = noCards;

    bool isEmptySeat() const { return hasSeat && !player && !isGameStarted; }
    /** The seat is ready, or its time runs. */
    bool isGreen() const;
};

/** One look of the badge: LandscapeBadge or PistiBadge. The badge itself decides what is told. */
class BadgeView : public Control {
public:
    /** For the size that it has been given. */
    virtual void layOut(BadgeForm form) = 0;
    virtual void show(const BadgeNews& news) = 0;
};
