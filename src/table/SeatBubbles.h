#pragma once
#include <array>
#include <memory>
#include <string>
#include <vector>

#include "table/ChatCalloutS.h"

class Player;

/** What the players say, each in a bubble at the badge. When seats are shuffled the words follow them. */
class SeatBubbles {
public:
    /** One for each place around the table: left, top, ours and right. */
    void build(Container& zone);
    /** At the badges, wherever they stand now. */
    void placeAt(const std::array<Rectangle, 4>& badges);

    void show(int seat, const std::string& text, int emoji = ChatCalloutS::noEmoji);
    void hideAll();
    void setAlpha(double alpha);

    /** Before the shuffle and after it. */
    void remember();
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
