#pragma once
#include <array>
#include <memory>
#include <string>
#include <vector>

#include "table/ChatCalloutS.h"

class Player;

/** The chat bubbles of all players, one at each badge.
 * When the seats are shuffled, each message moves with its player. */
class SeatBubbles {
public:
    /** Adds a bubble for each place around the table: left, top, ours and right. */
    void build(Container& zone);
    /** Moves each bubble to the badge of its place. */
    void placeAt(const std::array<Rectangle, 4>& badges);

    void show(int seat, const std::string& text, int emoji = ChatCalloutS::noEmoji);
    void hideAll();
    void setAlpha(double alpha);

    /** Stores the visible messages together with their players. Called before the seats are shuffled. */
    void remember();
    /** Shows the stored messages again at the players' new seats. */
    void showRemembered();

private:
    struct Words {
        std::shared_ptr<Player> player;
        std::string text;
        int emoji;
    };

    std::array<Ref<ChatCalloutS>, 4> bubbles;
    std::vector<Words> remembered;
};
