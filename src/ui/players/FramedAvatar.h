#pragma once
#include <memory>

#include "facades/Vocabulary.h"

class KisiResimGostericiS;
class Player;

/** A player's picture in a golden frame, as it is shown in rows of lists and in results. */
class FramedAvatar {
public:
    /**
     * Each player has two pictures that all lists share, but only one view can show a shared picture at a
     * time. Most lists use `lent`. A list that opens in front of another list with the same players uses
     * `secondLent`. With `own`, the avatar loads a picture that isn't shared, so that a list can show a
     * player twice.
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
