#include "saloon/MItemRendererOkeyViewTable.h"

#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/Player.h"
#include "model/Table.h"
#include "saloon/SaloonEkraniS.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/buttons/MButton.h"
#include "ui/players/KisiResimGostericiS.h"

namespace {

// Design units, from the corner of the table's box
constexpr double potHeight = 45;
constexpr double badgeHeight = 38;
// Text sizes. A text that is too long gets the next smaller size.
const std::vector<double> valueSizes{22, 18, 15}, ruleSizes{16, 14, 12}, nameSizes{16, 14};
constexpr double besideText = 8;
constexpr Rectangle playersPlace{12, 11, 78, badgeHeight}, goldPlace{106, 113, 138, badgeHeight},
    potPlace{106, 153, 138, badgeHeight};
constexpr double teamWidth = 124, goldRiseInGin = 10, goldRiseWithPot = 1;
constexpr double rulesTop = 224, rulesWidth = 126, leftRulesX = 7, rightRulesX = 217;

constexpr Point places[] = {{175, 43}, {50, 128}, {175, 199}, {300, 128}};
/** The distance by which each place is moved down if the table has a pot. */
constexpr double shiftWithPot[] = {0, 21, 38, 21};
constexpr double frameSide = 66, avatarSide = 56, sitSide = 70, sitDown = 1;
constexpr double nameDown = 44, nameWidth = 120, sideNameWidth = 88;
/** The width of the name at the bottom edge, if rules of the game are shown to its left and right. */
constexpr double nameWidthBetweenRules = 82;
constexpr Size crownSize{34, 26};
constexpr double crownUp = 30;
constexpr double litAlpha = 0.5;

constexpr Color warningRed = 0xE74C3C;

// The background pictures of values are stored at 1.5 times their size. Their ends keep their width, and only
// the part between them is stretched.
constexpr double pictureScale = 2.0 / 3;
constexpr double signedEnd = 54, plainEnd = 30, endsHeight = 12;

double widthOfName(int slot) {
    if (slot == 2 && !Start::isOkey) return nameWidthBetweenRules;
    return slot % 2 == 0 ? nameWidth : sideNameWidth;
}

}  // namespace

MItemRendererOkeyViewTable::MItemRendererOkeyViewTable() { resizeTo({targetWidth, targetHeight}); }

void MItemRendererOkeyViewTable::initialize() {
    ListRow::initialize();
    bg = addPicture(*this, Assets::tableMini, {0, 0, targetWidth, targetHeight});
    playerAmount = addValueBadge(Assets::TableInfoPlayers, playersPlace, 42, teamWidth);
    goldAmount = addValueBadge(Assets::TableInfo, goldPlace, 39, goldPlace.width);
    potAmount = addValueBadge(Assets::ChestInfo, potPlace, 42, potPlace.width);
    if (!Start::isOkey) {
        joker = addRuleBadge(rightRulesX);
        endScore = addRuleBadge(leftRulesX);
    }
    for (int slot = 0; slot < slots; ++slot) addSlot(slot);
}

MItemRendererOkeyViewTable::Badge MItemRendererOkeyViewTable::addBadge(const engine::TextureRef& picture,
                                                                       const Rectangle& place) {
    const auto texture = getTex(picture);
    const double left = &picture == &Assets::TableInfo2 ? plainEnd : signedEnd;
    const auto container = add(make<Container>());
    container->moveTo(place.corner());
    const Rectangle middle{left, endsHeight, texture->size.width - left - plainEnd,
                           texture->size.height - 2 * endsHeight};
    const auto ground = container->add(make<Scale9Image>(texture, middle, pictureScale));
    ground->resizeTo(place.size());
    return {container, ground, {}};
}

MItemRendererOkeyViewTable::Badge MItemRendererOkeyViewTable::addValueBadge(const engine::TextureRef& sign,
                                                                            const Rectangle& place,
                                                                            double textX, double end) {
    Badge badge = addBadge(sign, place);
    badge.text = FittedText(*badge.container, {textX, badgeHeight / 2, end - besideText - textX},
                            {.sizes = valueSizes, .align = TextAlign::left, .hasShadow = false});
    return badge;
}

MItemRendererOkeyViewTable::Badge MItemRendererOkeyViewTable::addRuleBadge(double x) {
    Badge badge = addBadge(Assets::TableInfo2, {x, rulesTop, rulesWidth, badgeHeight});
    badge.text = FittedText(*badge.container, {besideText, badgeHeight / 2, rulesWidth - 2 * besideText},
                            {.sizes = ruleSizes, .hasShadow = false});
    return badge;
}

void MItemRendererOkeyViewTable::addSlot(int slot) {
    const auto index = std::size_t(slot);
    avatars[index] = add(make<KisiResimGostericiS>(avatarSide, avatarSide, true));
    avatars[index]->addRoundishMask(KisiResimGostericiS::octagon);
    imageFrames[index] = addPicture(*this, Assets::ProfileImgSaloon, {0, 0, frameSide, frameSide});
    crowns[index] = addPicture(*this, Assets::CrownSmall, {0, 0, crownSize.width, crownSize.height});

    nameLabels[index] =
        FittedText(*this, {0, 0, widthOfName(slot)}, {.sizes = nameSizes, .hasShadow = false});

    const auto highlight = add(make<MButton>(frameSide, frameSide));
    highlight->setHighlightedBackground(make<Image>(getTex(Assets::ProfileImgSaloonHighlight)));
    highlight->setAlphaHighlightedBackground(litAlpha);
    highlight->on(Event::triggered, this, [this, slot] { highlightButtonClickTiklandi(seatOf(slot)); });
    highlightButtons[index] = highlight;

    const auto sit = add(make<MButton>(sitSide, sitSide));
    sit->setPictures(Assets::sit_up, Assets::sit_down);
    sit->setName("sit " + std::to_string(slot));
    sit->on(Event::triggered, this, [this, slot] { oynaClickTiklandi(seatOf(slot)); });
    sitButtons[index] = sit;
}

// ---- Showing a table

void MItemRendererOkeyViewTable::commitData() {
    if (const auto entry = data<Entry>()) showTable(*entry);
}

void MItemRendererOkeyViewTable::showTable(const std::shared_ptr<Table>& shown) {
    table = shown;
    setHeight(targetHeight + (table->isPotTable ? potHeight : 0));
    bg->setHeight(height());
    showValues();
    if (!Start::isOkey) showRules();
    for (int slot = 0; slot < slots; ++slot) {
        placeSlot(slot);
        showSlot(slot);
    }
}

void MItemRendererOkeyViewTable::showValues() {
    const bool isTeamTable = table->playerAmount == 4 && table->esliMi;
    playerAmount.container->setVisible(!Start::isGin);
    playerAmount.ground->setWidth(isTeamTable ? teamWidth : playersPlace.width);
    playerAmount.text.show(isTeamTable ? "4 (" + Storage::getValue("Team") + ")"
                                       : std::to_string(table->howManyPlayersNeededToStart));

    const double rise = Start::isGin ? goldRiseInGin : table->isPotTable ? goldRiseWithPot : 0;
    goldAmount.container->setY(goldPlace.y - rise);
    goldAmount.text.show(Tools::getThousandNumberedString(table->goldAmount));
    potAmount.container->setVisible(table->isPotTable);
    potAmount.text.show(Tools::getThousandNumberedString(table->potAmount));
}

void MItemRendererOkeyViewTable::showRules() {
    const auto text = [](const std::string& key) { return Storage::getValue(key); };
    const double top = rulesTop + (table->isPotTable ? potHeight : 0);
    for (const Badge* badge : {&joker, &endScore}) badge->container->setY(top);

    if (Start::is101) {
        showRule(joker, text(table->incremental ? "Incremental" : "NonIncremental"),
                 table->incremental ? warningRed : engine::white);
        showRule(endScore, text(table->withHelp ? "WithHelp" : "WithoutHelp"),
                 table->withHelp ? engine::white : warningRed);
        return;
    }
    showRule(endScore, text(Start::isGin ? "Target" : "Ending") + " " + std::to_string(table->endPoint));
    showRule(joker, Start::isGin ? Table::getGameModeText(table->gameMode) : text("JokersOff"));
    joker.container->setVisible(Start::isGin || !table->jokerEnabled);
}

void MItemRendererOkeyViewTable::showRule(Badge& badge, const std::string& text, Color color) {
    badge.text.setColor(color);
    badge.text.show(text);
}

int MItemRendererOkeyViewTable::seatOf(int slot) const {
    const int seats = table ? table->seatCount() : 0;
    if (seats == 2) return slot == 0 ? 0 : slot == 2 ? 1 : -1;
    return slot < seats ? slot : -1;
}

void MItemRendererOkeyViewTable::placeSlot(int slot) {
    const auto index = std::size_t(slot);
    const Point place{places[slot].x, places[slot].y + (table->isPotTable ? shiftWithPot[slot] : 0)};
    const auto centre = [](Node& node, Point middle) {
        node.moveTo({std::round(middle.x - node.width() / 2), std::round(middle.y - node.height() / 2)});
    };
    centre(*avatars[index], place);
    centre(*imageFrames[index], place);
    centre(*highlightButtons[index], place);
    centre(*sitButtons[index], {place.x, place.y + sitDown});
    centre(*crowns[index], {place.x, place.y - crownUp});
    nameLabels[index].moveTo(place.x - widthOfName(slot) / 2, place.y + nameDown);
}

void MItemRendererOkeyViewTable::showSlot(int slot) {
    const auto index = std::size_t(slot);
    const int seat = seatOf(slot);
    const auto player = seat < 0 ? nullptr : table->arrayPlayers[seat];
    avatars[index]->loadPlayerAvatar(player, KisiResimGostericiS::avatarSizeSquare);
    imageFrames[index]->setVisible(player != nullptr);
    nameLabels[index].setVisible(player != nullptr);
    highlightButtons[index]->setVisible(player != nullptr);
    crowns[index]->setVisible(player && player->isVIP);
    sitButtons[index]->setVisible(seat >= 0 && !player);
    if (player) nameLabels[index].show(player->facebookName);
}

// ---- Actions of the player

void MItemRendererOkeyViewTable::oynaClickTiklandi(int seat) {
    if (table && seat >= 0) SaloonEkraniS::askForSeat(*table, seat);
}

void MItemRendererOkeyViewTable::highlightButtonClickTiklandi(int seat) {
    const auto player = table && seat >= 0 ? table->arrayPlayers[seat] : nullptr;
    if (player) screens().kisiBilgiEkraniniGoster(player);
}
