#pragma once
#include <memory>

#include "facades/Vocabulary.h"

class KisiResimGostericiS;
class Player;

/** A player's picture in a golden frame, as it is shown in rows of lists and in results. */
class FramedAvatar {
public:
    /**
     * `lent`: the picture that a player lends to the rows of a list. `secondLent`: the player's second
     * picture, if the screen behind shows the same players. `own`: a separate picture, if a view may show
     * a player twice.
     */
    enum class Picture { lent, secondLent, own };

    FramedAvatar() = default;
    FramedAvatar(Container& parent, const Rectangle& frame, Picture picture);

    /** Shows the player's picture in the frame, or nothing if `player` is null. */
    void show(const std::shared_ptr<Player>& player);

private:
    Ref<KisiResimGostericiS> face;
    Ref<Image> frame;
    bool isSecond = false;
};
