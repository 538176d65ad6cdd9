#pragma once
#include <string>

#include "facades/Vocabulary.h"

/**
 * What a player says, in a bubble at the seat; it goes by itself. The table says how high it stands, gives it
 * the message and starts it. Sideways it stands at its seat's edge of the screen, or in 101 over the seat.
 */
class ChatCalloutS : public Control {
public:
    enum class Side { left, center, right };
    static constexpr int nobody = -1, noEmoji = -1;

    explicit ChatCalloutS(Side side = Side::center) : alignWith(side) {}

    /** A text is shown as it was written, an emoji without a bubble around it. */
    void showText(const std::string& text, int seat = nobody, int emojiCode = noEmoji);
    void becomeVisibleAndStartTimer();
    void becomeInvisible() { setVisible(false); }

    /** 101: the middle of the seat, in the table's coordinates. */
    void setCenterX(double x);
    /** Gin and Rummy: the badges at the sides stand further out while a game runs. */
    void repositionXifNeeded(bool isGameRunning);

    // What was said last, so that it can follow a player to another seat.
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
    /** Of the strip at the screen's edge in whose middle the bubble stands, in design units. */
    double sideWidth = 0;
};
