#pragma once
#include <memory>
#include <string>

#include "facades/Vocabulary.h"
#include "model/PlayerPicture.h"

class Player;

/** A player's face: the picture of the player's own, or one of the built-in avatars. */
class KisiResimGostericiS : public Control {
public:
    static constexpr auto avatarSizeSquare = PlayerPicture::Size::square;
    static constexpr auto avatarSizeNormal = PlayerPicture::Size::normal;

    /** From 1 to 16; any other number is nobody's. */
    static const engine::TextureRef& builtInAvatar(int index);

    /** An individual view loads by itself; the others, rows of lists, borrow the player's picture. */
    KisiResimGostericiS(double width, double height, bool individual);

    /** Nobody hides the view. */
    void loadPlayerAvatar(const std::shared_ptr<Player>& player, PlayerPicture::Size size,
                          bool secondLoader = false);
    void addBlackBackground(double alpha = 1);
    /** Cuts the corners, by that share of the width: a frame hides what is left of them, else an octagon is
     * even. */
    static constexpr double cornersBehindFrame = 1.0 / 6, octagon = 0.293;
    void addRoundishMask(double cutShare = cornersBehindFrame);

protected:
    void draw() override;
    void onDispose() override;

private:
    void showBuiltIn(int index);
    /** A borrowed picture goes back to its player. */
    void giveBack();

    bool isIndividual;
    Ref<PlayerPicture> picture;
    Ref<Image> avatarImage, blackBackground;
    int loadedAvatarIndex = -1;
    /** Kept alive, and with it the borrowed picture. */
    std::shared_ptr<Player> lastLoadedImageForPlayer;
    Ref<Canvas> roundishMask;
    double maskCut = cornersBehindFrame;
};
