#include "saloon/MItemRendererOkeyViewPlayer.h"

#include "model/Player.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/players/KisiResimGostericiS.h"

namespace {

// Design units
constexpr double rowHeight = 70;
constexpr Rectangle avatarPlace{14, 12, 46, 46}, framePlace{10, 8, 54, 54}, crownPlace{23, 1, 28, 21};
constexpr double nameX = 76, textMiddle = 34;
/** The text sizes of names and gold. A text that is too long gets the smaller size. If it is still too long,
 * it is cut. */
const std::vector<double> textSizes{17, 14};
constexpr double coinTop = 20, coinSide = 26, goldAfterCoin = 32;
/** The mark of players who are in a game. It is small and pale, so that it attracts less attention than the
 * free seats. */
constexpr double markSide = 30, markTop = 20, markFromRight = 41, markAlpha = 0.6;
constexpr Rectangle invitePlace{352, 7, 140, 56};
constexpr int inviteSize = 14;

/** The measures of a row that depend on the list in which it is shown. */
struct Form {
    double width, nameWidth, coinX;
};
constexpr Form saloonForm{350, 90, 180}, inviterForm{500, 150, 230}, tournamentForm{320, 92, 170};

using Use = MItemRendererOkeyViewPlayer::Use;
const Form& formOf(Use use) {
    return use == Use::inviter ? inviterForm : use == Use::tournament ? tournamentForm : saloonForm;
}

/** From this amount on, gold is shown in millions. */
constexpr double shortenedFrom = 1'000'000;

}  // namespace

MItemRendererOkeyViewPlayer::MItemRendererOkeyViewPlayer(Use use, Invite invite)
    : use(use), invite(std::move(invite)) {
    resizeTo({formOf(use).width, rowHeight});
}

void MItemRendererOkeyViewPlayer::initialize() {
    MItemRendererBase::initialize();
    const Form& form = formOf(use);
    plain = addPicture(*this, Assets::playerListBkg, {0, 0, form.width, rowHeight});
    if (use != Use::inviter) {
        pressed = addPicture(*this, Assets::saloonsRow2_down, {0, 0, form.width, rowHeight});
        on(StateChange, this, &MItemRendererOkeyViewPlayer::stateChanged);
        stateChanged();
    }
    avatar = add(make<KisiResimGostericiS>(avatarPlace.width, avatarPlace.height, false));
    avatar->moveTo(avatarPlace.corner());
    avatar->addRoundishMask(KisiResimGostericiS::octagon);
    profileImgFrame = addPicture(*this, Assets::mprofileImgFrame, framePlace);
    crownImage = addPicture(*this, Assets::CrownSmall, crownPlace);

    const auto addText = [this](double x, double width) {
        return FittedText(*this, {x, textMiddle, width},
                          {.sizes = textSizes, .align = TextAlign::left, .hasShadow = false});
    };
    const double goldX = form.coinX + goldAfterCoin, markX = form.width - markFromRight;
    nameLabel = addText(nameX, form.nameWidth);
    addPicture(*this, Assets::gold, {form.coinX, coinTop, coinSide, coinSide});
    goldLabel = addText(goldX, (use == Use::inviter ? invitePlace.x : markX) - goldX);

    if (use == Use::inviter) return addInviteButton();
    inGameImage = addPicture(*this, Assets::iconSit, {markX, markTop, markSide, markSide});
    inGameImage->setAlpha(markAlpha);
}

void MItemRendererOkeyViewPlayer::addInviteButton() {
    const auto button = make<MButtonBlue>(invitePlace.width, invitePlace.height);
    button->setLabelFontSize(inviteSize);
    button->setText(Storage::getValue("Inv"));
    add(button);
    button->moveTo(invitePlace.corner());
    button->on(Event::triggered, this, [this] {
        if (const auto player = data<Player>(); player && invite) invite(player);
    });
}

void MItemRendererOkeyViewPlayer::stateChanged() {
    const bool isDown = currentState() == State::down;
    pressed->setVisible(isDown);
    plain->setVisible(!isDown);
}

void MItemRendererOkeyViewPlayer::commitData() {
    const auto player = data<Player>();
    if (!player) return;
    // Each copy of a player's picture can only be shown in one place. The list of players to invite uses the
    // second copy, because the saloon's list exists at the same time.
    avatar->loadPlayerAvatar(player, KisiResimGostericiS::avatarSizeSquare, use == Use::inviter);
    nameLabel.show(player->facebookName);
    goldLabel.show(Tools::getShortedThousandNumberedString(player->point, shortenedFrom));
    crownImage->setVisible(player->isVIP);
    if (inGameImage) inGameImage->setVisible(player->inGame);
}
