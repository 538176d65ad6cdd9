#pragma once
#include <memory>

#include "facades/Vocabulary.h"

class KisiResimGostericiS;
class Player;

/** A player's face in its golden frame, as rows and results show it. */
class FramedAvatar {
public:
    /** Rows of lists borrow the player's picture, or the second one if the screen behind them shows the same
     * players. A view that may show somebody twice loads one of its own. */
    enum class Picture { lent, secondLent, own };

    FramedAvatar() = default;
    FramedAvatar(Container& parent, const Rectangle& frame, Picture picture);

    /** Nobody hides it. */
    void show(const std::shared_ptr<Player>& player);

private:
    Ref<KisiResimGostericiS> face;
    Ref<Image> frame;
    bool isSecond = false;
};
