/*
 * Builds the list of ranked players once, and then arranges the parts anew for each size of the
 * stage. The rows come from the vector given to the constructor, which doesn't change while the
 * panel exists, so a newer ranking needs a new panel. On a low stage, the list, the ground and the
 * panel lose the same height and the button moves up by it. When the panel goes, it also releases
 * the pictures that the players lent to the rows.
 */
#include "events/rankings/LeaderBoardPanelS.h"

#include "events/EventPanel.h"
#include "events/rankings/MItemRendererLeaderboardPlayer.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/ListedPlayers.h"
#include "settings/PersistentData.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// Design units
constexpr double panelHeight = 684, widest = 819, besidePanel = 8;
constexpr double groundTop = 30, groundHeight = 546;
constexpr double titleHeight = 69, besideTitle = 12;
constexpr double listTop = 80, listHeight = 450, leastListHeight = 100, besideList = 16, rowGap = 10;
constexpr double buttonTop = 586;
constexpr Size buttonSize{270, 70};
constexpr int buttonTextSize = 22;
constexpr double dimming = 0.85;

}  // namespace

void LeaderBoardPanelS::initialize() {
    ground = add(make<Image>(getTex(Assets::EndingBkg)));
    title = add(make<Image>(getTex(inOurLanguage(Assets::leaderboardTR, Assets::leaderboardEN))));
    list = add(MStaticPlumo::getListWithoutFactory());
    list->setLayout(VerticalLayout{.gap = rowGap, .paddings = {.top = rowGap, .bottom = rowGap}});
    const auto button = make<MButtonBlue>(buttonSize.width, buttonSize.height);
    button->setLabelFontSize(buttonTextSize);
    button->setName("close ranking");
    button->setText(Storage::getValue("OkayCon"));
    okButton = add(button);
    okButton->on(Event::triggered, this, [] { screens().removeLeaderboardPanel(); });
    fillList();
    MStaticPlumo::dimScreenBehind(*this, dimming);
    Panel::initialize();
}

void LeaderBoardPanelS::fillList() {
    if (!players) return;
    for (std::size_t place = 0; place < players->size(); ++place) {
        // If the data of a player is missing, no row is added for this place. The next players keep their
        // places in the ranking.
        if (!(*players)[place]) continue;
        const auto row = std::make_shared<RankedPlayer>();
        row->player = (*players)[place];
        // Places count from zero here. The row adds 1 when it writes the number.
        row->leaderBoardId = static_cast<int>(place);
        list->collection().append(row);
    }
}

void LeaderBoardPanelS::resizeNow(double stageWidth, double stageHeight) {
    const double width = std::min(stageWidth - 2 * besidePanel, widest);
    // On a low stage the list becomes shorter, so that the button below it stays visible.
    const double missing = std::clamp(panelHeight - stageHeight, 0.0, listHeight - leastListHeight);
    // On a stage 600 high, 84 units are missing: the panel becomes 600 high, the ground 462 and
    // the list 366, and the button moves up from 586 to 502. At most 350 units are taken away, so
    // the panel is at least 334 high.
    resizeTo({width, panelHeight - missing});
    placed(ground, {0, groundTop, width, groundHeight - missing});

    title->fitHeight(titleHeight);
    // The height is fitted first. The width is fitted only if the title is still too wide for a
    // narrow panel, so the centring below must use the title's final size.
    if (title->width() > width - 2 * besideTitle) title->fitWidth(width - 2 * besideTitle);
    title->moveTo(
        {std::round((width - title->width()) / 2), std::round((titleHeight - title->height()) / 2)});

    const double rowWidth = width - 2 * besideList;
    placeRows(list, {besideList, listTop, rowWidth, listHeight - missing});
    // A row arranges its parts once, from the width given to its constructor. A new panel width
    // therefore needs a factory that makes rows with the new width.
    list->setRowFactory([rowWidth] { return Ref<ListRow>(make<MItemRendererLeaderboardPlayer>(rowWidth)); });
    okButton->moveTo({std::round((width - buttonSize.width) / 2), buttonTop - missing});
    Panel::resizeNow(stageWidth, stageHeight);
    MStaticPlumo::dimScreenBehind(*this);
}

// The players are shared and may outlive the panel, so their pictures are released explicitly.
// Entries can be null, as in fillList.
void LeaderBoardPanelS::onDispose() {
    if (players)
        for (const auto& player : *players)
            if (player) player->lentPictures.dispose();
    Panel::onDispose();
}
