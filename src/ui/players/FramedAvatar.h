#pragma once
#include <memory>

#include "facades/Vocabulary.h"

class KisiResimGostericiS;
class Player;

/** A player's face in its golden frame, as rows and results show it. */
class FramedAvatar {
public:
    FramedAvatar() = default;
    /** Design units. An individual face loads its picture by itself; rows of lists borrow the player's. */
    FramedAvatar(Container& parent, const Rectangle& frame, bool isIndividual);

    /** Nobody hides the face, but not the frame. */
    void show(const std::shared_ptr<Player>& player);
    void setVisible(bool value);

private:
    Ref<KisiResimGostericiS> face;
    Ref<Image> frame;
};
