#pragma once
#include <memory>
#include <string>

#include "facades/Vocabulary.h"
#include "model/PlayerPicture.h"

class Player;

/** Shows a player: the player's own picture, or one of the built-in avatars. */
class KisiResimGostericiS : public Control {
public:
    static constexpr auto avatarSizeSquare = PlayerPicture::Size::square;
    static constexpr auto avatarSizeNormal = PlayerPicture::Size::normal;

    /** The avatars have the numbers 1 to 16, and 0 also gives the first one. Any other number gives a neutral
     * picture. */
    static const engine::TextureRef& builtInAvatar(int index);

    /** An `individual` view loads a picture of its own. Other views, such as rows of lists, borrow the
     * player's picture. */
    KisiResimGostericiS(double width, double height, bool individual);

    /** Shows the player's picture, or hides this view if `player` is null. */
    void loadPlayerAvatar(const std::shared_ptr<Player>& player, PlayerPicture::Size size,
                          bool secondLoader = false);
    void addBlackBackground(double alpha = 1);
    /** How much of each corner is cut off, as a share of the width. `cornersBehindFrame` is for pictures
     * whose corners are covered by a frame; `octagon` makes a regular octagon. */
    static constexpr double cornersBehindFrame = 1.0 / 6, octagon = 0.293;
    void addRoundishMask(double cutShare = cornersBehindFrame);

protected:
    void draw() override;
    void onDispose() override;

private:
    void showBuiltIn(int index);
    /** Returns a borrowed picture to its player. */
    void giveBack();

    bool isIndividual;
    Ref<PlayerPicture> picture;
    Ref<Image> avatarImage, blackBackground;
    int loadedAvatarIndex = -1;
    /** This reference keeps the player alive, and with the player the borrowed picture. */
    std::shared_ptr<Player> lastLoadedImageForPlayer;
    Ref<Canvas> roundishMask;
    double maskCut = cornersBehindFrame;
};
