#include "table/MasaDropAreaTileShowerPanel.h"

#include "assets/Assets.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"
#include "ui/pieces/GenericCardS.h"
#include "ui/pieces/GenericTileS.h"

namespace {

// Design units
constexpr Size sizeForTiles{360, 390}, sizeForRummy{670, 465};
constexpr double riseInRummy = 40;
constexpr double titleTop = 30, titleSize = 22;
constexpr double gridTop = 40, gridTopInRummy = 80, freeBelow = 20;
constexpr double gridSide = 45, gapAcross = 5, gapDown = 2;

}  // namespace

MasaDropAreaTileShowerPanel::MasaDropAreaTileShowerPanel()
    : TablePopup(Start::isRummy ? sizeForRummy : sizeForTiles) {
    if (Start::isRummy) rise = riseInRummy;
}

void MasaDropAreaTileShowerPanel::initialize() {
    addGround(Start::isRummy ? Assets::popup : Assets::TilesDisplayBkg);
    scrollContainer = add(MStaticPlumo::getScrollContainer());
    scrollContainer->setBarVisible(false);
    scrollContainer->setElastic(false);
    const double top = Start::isRummy ? gridTopInRummy : gridTop;
    scrollContainer->setY(top);
    scrollContainer->resizeTo({width(), height() - top - freeBelow});
    scrollContainer->content().setLayout(FlowLayout{
        .gapAcross = gapAcross, .gapDown = gapDown, .paddings = {.left = gridSide, .right = gridSide}});
    if (Start::isRummy) {
        const auto title = add(
            MStaticPlumo::getUbuntuLabel({.size = titleSize, .align = TextAlign::center, .wordWrap = true}));
        title->setWidth(width());
        title->setY(titleTop);
        MStaticPlumo::setTextToLabel(title, Storage::getValue("DiscardPileCards"));
    }
    addCloseButton();
    TablePopup::initialize();
}

bool MasaDropAreaTileShowerPanel::closesWithoutGame() {
    const bool isPlaying = OurPlayer::activeTable && OurPlayer::activeTable->gameStarted;
    if (!isPlaying) dispose();
    return !isPlaying;
}

template <class Piece>
void MasaDropAreaTileShowerPanel::keepWhatIsStillThere(std::vector<Piece>& news) {
    std::erase_if(drawables, [&](const Shown& shown) {
        const auto same = std::find_if(news.rbegin(), news.rend(),
                                       [&](const Piece& piece) { return piece.setIndex == shown.setIndex; });
        if (same == news.rend()) {
            shown.piece->dispose();
            return true;
        }
        news.erase(std::next(same).base());
        return false;
    });
}

void MasaDropAreaTileShowerPanel::append(int setIndex, const Ref<Control>& piece) {
    piece->setEnabled(false);
    scrollContainer->content().add(piece);
    drawables.push_back({setIndex, piece});
    // Scrolls to the newest discard, which is the most important one. There is no scroll bar that would show
    // players that more discards are below.
    scrollContainer->setScrollPosition(scrollContainer->greatestScrollPosition());
}

void MasaDropAreaTileShowerPanel::refreshTiles(std::vector<Tile> tiles, const std::optional<Tile>& okey) {
    if (closesWithoutGame() || !okey) return;
    keepWhatIsStillThere(tiles);
    for (Tile& tile : tiles) {
        if (tile.hasFaceOf(*okey)) tile.okeyTile = true;
        const auto piece = make<GenericTileS>(true);
        append(tile.setIndex, piece);
        piece->drawTile(tile);
    }
}

void MasaDropAreaTileShowerPanel::refreshCards(std::vector<Card> cards) {
    if (closesWithoutGame()) return;
    if (cards.empty()) return dispose();
    keepWhatIsStillThere(cards);
    for (const Card& card : cards) {
        const auto piece = make<GenericCardS>(true);
        append(card.setIndex, piece);
        piece->drawCard(card);
    }
}
