#pragma once
#include <string>

#include "facades/Vocabulary.h"

/**
 * A bubble at a seat that shows the player's latest message and disappears after some seconds. The table sets
 * the bubble's y coordinate and its text, and makes it visible. The bubble itself chooses its x coordinate:
 * at the left, in the middle or at the right of the screen. Only in 101 the bubble is centred on its seat.
 */
class ChatCalloutS : public Control {
public:
    enum class Side { left, center, right };
    static constexpr int nobody = -1, noEmoji = -1;

    explicit ChatCalloutS(Side side = Side::center) : alignWith(side) {}

    /** Shows a text in the bubble, or an emoji without a bubble around it. */
    void showText(const std::string& text, int seat = nobody, int emojiCode = noEmoji);
    void becomeVisibleAndStartTimer();
    void becomeInvisible() { setVisible(false); }

    /** Sets the middle of the seat, in the table's coordinates. Only in 101 the bubble is centred there. */
    void setCenterX(double x);
    /** Moves the bubble together with a badge at the side. In Gin Rummy and Rummy 500 these badges move to
     * the screen's edges while a game runs. */
    void repositionXifNeeded(bool isGameRunning);

    // The latest message of this bubble. SeatBubbles reads it when the player moves to another seat.
    std::string lastShownTextMessage;
    int lastShownTextMessageSeatID = nobody;
    int lastShownEmojiId = noEmoji;

    const Side alignWith;

protected:
    void initialize() override;

private:
    void fitBubble();
    void place();
    double wishedCentre() const;

    Ref<Control> labelcontainer;
    Ref<Scale9Image> ground, skin;
    Ref<Label> chatText;
    Ref<Node> emoji;
    Running invisibilityCall;
    double centerX = 0;
    /** The width of the strip at the screen's edge in which the bubble is centred, in design units. */
    double sideWidth = 0;
};
