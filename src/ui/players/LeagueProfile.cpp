#include "ui/players/LeagueProfile.h"

#include "model/Player.h"
#include "settings/PersistentData.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/players/KisiBilgiEkrani2S.h"
#include "ui/players/LeagueSigns.h"

namespace {

// Sizes and places in design units. The places are measured from the popup's top left corner.
constexpr Size panelSize{898, 646};
constexpr Rectangle avatarPlace{73, 123, 146, 146}, behindAvatar{58, 108, 176, 176};
constexpr Rectangle crownPlace{114, 99, 54, 43};
constexpr Rectangle chatPlace{65, 508, 230, 60}, reportPlace{305, 508, 230, 60};
constexpr Rectangle pencilPlace{507, 125, 40, 40}, magnifierPlace{814, 294, 40, 40};
constexpr Rectangle closePlace{833, 25, 60, 60};

constexpr double textSize = 22, smallestNameSize = 17;
constexpr FittedText::Place namePlace{290, 158, 215}, goldPlace{338, 243, 190}, levelPlace{601, 158, 240},
    leaguePlace{651, 243, 205}, medalsTitlePlace{601, 324, 220};
constexpr Point gamesPlace{120, 318}, waysToWinPlace{320, 318};
/** In Gin, the Turkish statistics need smaller letters to fit into two columns. The larger line spacing keeps
 * each line beside its symbol in the background picture. */
constexpr double leading = 5, narrowTextSize = 20, narrowLeading = 7;

/** The marks for abilities are in the same field as the level. */
constexpr Point marksPlace{800, 152};
constexpr Point leagueStarPlace{591, 214}, medalsPlace{615, 358};
constexpr Size leagueStarSize{55, 55}, medalStep{76, 57};
constexpr double medalHeight = 52;
constexpr int medalsInRow = 3;
/** The sign for a player without medals is between the two rows of medals. */
constexpr Rectangle noMedalsPlace{697, 369, 32, 32};
constexpr double noMedalsAlpha = 0.18;

}  // namespace

LeagueProfile::LeagueProfile(KisiBilgiEkrani2S& popup) : ProfileView(popup) { resizeTo(panelSize); }

void LeagueProfile::initialize() {
    addPicture(*this, Assets::purePurple, behindAvatar);
    addAvatar(avatarPlace);
    addGround(Assets::statsPanel3);
    crown = addPicture(*this, Assets::crown, crownPlace);
    addTexts();
    addMarks(marksPlace);

    leagueStar = add(make<Container>());
    leagueStar->moveTo(leagueStarPlace);
    medals = add(make<Container>());
    medals->moveTo(medalsPlace);
    noMedals = addPicture(*this, Assets::emptySign, noMedalsPlace);
    noMedals->setAlpha(noMedalsAlpha);

    chatButton = addButton<MButtonBlue>(chatPlace, &Popup::openChat, Storage::getValue("Chat"));
    reportButton = addButton<MButtonRed>(reportPlace, &Popup::sikayetEtClick, Storage::getValue("ReportP"));
    pencil = addButton<MButtonClose>(pencilPlace, &Popup::rename);
    pencil->setPictures(Assets::pencil_up, Assets::pencil_down);
    addButton<MButtonClose>(magnifierPlace, &Popup::openMedals)
        ->setPictures(Assets::magnify_up, Assets::magnify_down);
    addCloseButton(closePlace);
}

void LeagueProfile::addTexts() {
    const FittedText::Look look{.sizes = {textSize}, .align = TextAlign::left};
    nameLabel =
        FittedText(*this, namePlace, {.sizes = {textSize, smallestNameSize}, .align = TextAlign::left});
    goldLabel = FittedText(*this, goldPlace, look);
    levelLabel = FittedText(*this, levelPlace, look);
    leagueLabel = FittedText(*this, leaguePlace, look);
    FittedText(*this, medalsTitlePlace, look).show(Storage::getValue("LeagueMedals") + ":");
    games = addStatistics(gamesPlace);
    waysToWin = addStatistics(waysToWinPlace);
}

Ref<Label> LeagueProfile::addStatistics(Point place) {
    const bool isNarrow = Start::isGin && PersistentData::getLanguage() == PersistentData::languageStringTR;
    const auto label = add(MStaticPlumo::getUbuntuLabel(
        {.size = isNarrow ? narrowTextSize : textSize, .leading = isNarrow ? narrowLeading : leading}));
    label->moveTo(place);
    label->setTouchable(false);
    return label;
}

void LeagueProfile::show(const ProfileNews& news) {
    ProfileView::show(news);
    const Player& player = *news.player;
    nameLabel.show(player.facebookName);
    goldLabel.show(news.gold);
    levelLabel.show(Storage::getValue("Level") + ": " + std::to_string(player.level));
    games->setText(news.games + "\n\n" + news.start);
    waysToWin->setText(news.waysToWin);
    crown->setVisible(player.isVIP);
    pencil->setVisible(news.canBeRenamed);
    showLeague(player.leagueLevel);
    showMedals(player);
}

void LeagueProfile::showLeague(int level) {
    const bool isKnown = level >= 0;
    leagueLabel.show(isKnown ? LeagueSigns::getLeagueString(level) : "");
    leagueStar->disposeChildren();
    if (isKnown) leagueStar->add(LeagueSigns::getSmallStarImage(level))->resizeTo(leagueStarSize);
}

void LeagueProfile::showMedals(const Player& player) {
    medals->disposeChildren();
    for (int kind = 0; kind < int(player.medals.size()); ++kind)
        if (player.medals[std::size_t(kind)] > 0)
            medals->add(LeagueSigns::getMedalImage(kind, medalHeight))
                ->moveTo({kind % medalsInRow * medalStep.width, kind / medalsInRow * medalStep.height});
    noMedals->setVisible(medals->childCount() == 0);
}
