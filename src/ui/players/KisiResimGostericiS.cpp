#include "ui/players/KisiResimGostericiS.h"

#include "assets/Assets.h"
#include "model/Player.h"

const engine::TextureRef& KisiResimGostericiS::builtInAvatar(int index) {
    static constexpr const engine::TextureRef* avatars[] = {
        &Assets::avatar_01, &Assets::avatar_02, &Assets::avatar_03, &Assets::avatar_04,
        &Assets::avatar_05, &Assets::avatar_06, &Assets::avatar_07, &Assets::avatar_08,
        &Assets::avatar_09, &Assets::avatar_10, &Assets::avatar_11, &Assets::avatar_12,
        &Assets::avatar_13, &Assets::avatar_14, &Assets::avatar_15, &Assets::avatar_16};
    if (index < 0 || index > int(std::size(avatars))) return Assets::avatar100;
    return *avatars[std::max(index, 1) - 1];
}

KisiResimGostericiS::KisiResimGostericiS(double width, double height, bool individual)
    : isIndividual(individual) {
    resizeTo({width, height});
}

void KisiResimGostericiS::showBuiltIn(int index) {
    if (avatarImage && index == loadedAvatarIndex) return;
    loadedAvatarIndex = index;
    if (avatarImage) avatarImage->dispose();
    avatarImage = add(make<Image>(getTex(builtInAvatar(index))));
    avatarImage->resizeTo({ownWidth(), ownHeight()});
}

void KisiResimGostericiS::giveBack() {
    if (isIndividual) return;
    // The borrowed picture is removed only if it is still in this view, because another view may have
    // borrowed it in the meantime.
    if (picture && picture->parent() == this) remove(picture);
    picture = nullptr;
}

void KisiResimGostericiS::loadPlayerAvatar(const std::shared_ptr<Player>& player, PlayerPicture::Size size,
                                           bool secondLoader) {
    setVisible(player != nullptr);
    if (!player) return;
    const bool showsOwnPicture = player->canShowPicture() && player->prefersPicture == 1;
    if (!showsOwnPicture) showBuiltIn(player->canShowPicture() ? player->pictureIndex : 0);
    if (avatarImage) avatarImage->setVisible(!showsOwnPicture);

    giveBack();
    if (picture) picture->setVisible(showsOwnPicture);
    if (!showsOwnPicture) return;

    if (!isIndividual)
        picture = secondLoader ? player->lentPictures.second() : player->lentPictures.first();
    else if (!picture)
        picture = make<PlayerPicture>(PlayerPicture::Use::individual);
    add(picture);
    picture->resizeTo({ownWidth(), ownHeight()});
    if (player == lastLoadedImageForPlayer) return;
    lastLoadedImageForPlayer = player;
    picture->load(player->userFacebookID, size);
}

void KisiResimGostericiS::addBlackBackground(double alpha) {
    if (!blackBackground) blackBackground = addAt(make<Image>(getTex(Assets::pureBlack)), 0);
    blackBackground->setAlpha(alpha);
    invalidate();
}

void KisiResimGostericiS::addRoundishMask(double cutShare) {
    if (roundishMask) return;
    maskCut = cutShare;
    roundishMask = make<Canvas>();
    setMask(roundishMask);
    invalidate();
}

void KisiResimGostericiS::draw() {
    const Size size{ownWidth(), ownHeight()};
    if (blackBackground) blackBackground->resizeTo(size);
    if (picture) picture->resizeTo(size);
    if (avatarImage) avatarImage->resizeTo(size);
    if (roundishMask)
        Tools::getMaskForRoundishSegment(*roundishMask, size.width, size.height, engine::black, 1, true,
                                         maskCut);
}

void KisiResimGostericiS::onDispose() {
    giveBack();
    Control::onDispose();
}
