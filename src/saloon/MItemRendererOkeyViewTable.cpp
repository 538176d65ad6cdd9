#include "saloon/MItemRendererOkeyViewTable.h"

#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "model/Player.h"
#include "model/Table.h"
#include "protocol/Packet.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButton.h"
#include "ui/players/KisiResimGostericiS.h"

namespace {

// Design units, from the card's corner
constexpr double potHeight = 45;
constexpr double badgeHeight = 38, valueSize = 22;
/** The longest rules need the smaller letters. */
constexpr double rulesSize = 16, longRulesSize = 14, besideRules = 8;
constexpr Rectangle playersPlace{12, 11, 78, badgeHeight}, goldPlace{106, 113, 138, badgeHeight},
    potPlace{106, 153, 138, badgeHeight};
constexpr double teamWidth = 124, goldRiseInGin = 10, goldRiseWithPot = 1;
constexpr double rulesTop = 224, rulesWidth = 126, leftRulesX = 7, rightRulesX = 217;

constexpr Point places[] = {{175, 43}, {50, 128}, {175, 199}, {300, 128}};
/** How much lower a place is on a table with a pot. */
constexpr double shiftWithPot[] = {0, 21, 38, 21};
constexpr double frameSide = 66, avatarSide = 56, sitSide = 70, sitDown = 1;
constexpr double nameDown = 33, nameSize = 16, nameWidth = 120, sideNameWidth = 88;
/** Of the lowest name, where the rules stand beside it. */
constexpr double nameWidthBetweenRules = 82;
constexpr Size crownSize{34, 26};
constexpr double crownUp = 30;
constexpr double litAlpha = 0.5;

constexpr Color warningRed = 0xE74C3C;

// The pictures of values are drawn at 1.5 times their size; between their ends they stretch.
constexpr double pictureScale = 2.0 / 3;
constexpr double signedEnd = 54, plainEnd = 30, endsHeight = 12;

double widthOfName(int slot) {
    if (slot == 2 && !Start::isOkey) return nameWidthBetweenRules;
    return slot % 2 == 0 ? nameWidth : sideNameWidth;
}

}  // namespace

MItemRendererOkeyViewTable::MItemRendererOkeyViewTable() {
    resizeTo(inPixels(Size{targetWidth, targetHeight}));
}

void MItemRendererOkeyViewTable::initialize() {
    ListRow::initialize();
    bg = addPicture(*this, Assets::tableMini, {0, 0, targetWidth, targetHeight});
    playerAmount = addBadge(Assets::TableInfoPlayers, playersPlace, 42, 20);
    goldAmount = addBadge(Assets::TableInfo, goldPlace, 39, valueSize);
    potAmount = addBadge(Assets::ChestInfo, potPlace, 42, valueSize);
    if (!Start::isOkey) {
        joker = addRuleBadge(rightRulesX);
        endScore = addRuleBadge(leftRulesX);
    }
    for (int slot = 0; slot < slots; ++slot) addSlot(slot);
}

MItemRendererOkeyViewTable::Badge MItemRendererOkeyViewTable::addBadge(const engine::TextureRef& picture,
                                                                       const Rectangle& place, double textX,
                                                                       double textSize) {
    Badge badge;
    badge.container = add(make<Container>());
    badge.container->moveTo(inPixels(Point{place.x, place.y}));
    const auto texture = getTex(picture);
    const double left = textX > 0 ? signedEnd : plainEnd;
    badge.ground = badge.container->add(
        make<Scale9Image>(texture,
                          Rectangle{left, endsHeight, texture->size.width - left - plainEnd,
                                    texture->size.height - 2 * endsHeight},
                          pictureScale * Start::scaleFactor));
    badge.ground->resizeTo(inPixels(Size{place.width, place.height}));
    badge.label = badge.container->add(MStaticPlumo::getUbuntuLabel(
        Start::sV(textSize), engine::white, textX > 0 ? TextAlign::left : TextAlign::center, 0));
    badge.label->setWidth(Start::sV(place.width - textX));
    badge.label->moveTo({Start::sV(textX), std::round((badge.ground->height() - badge.label->height()) / 2)});
    return badge;
}

MItemRendererOkeyViewTable::Badge MItemRendererOkeyViewTable::addRuleBadge(double x) {
    return addBadge(Assets::TableInfo2, {x, rulesTop, rulesWidth, badgeHeight}, 0, rulesSize);
}

void MItemRendererOkeyViewTable::addSlot(int slot) {
    const auto index = std::size_t(slot);
    avatars[index] = add(make<KisiResimGostericiS>(Start::sV(avatarSide), Start::sV(avatarSide), true));
    avatars[index]->addRoundishMask(KisiResimGostericiS::octagon);
    imageFrames[index] = addPicture(*this, Assets::ProfileImgSaloon, {0, 0, frameSide, frameSide});
    crowns[index] = addPicture(*this, Assets::CrownSmall, {0, 0, crownSize.width, crownSize.height});

    const auto name =
        add(MStaticPlumo::getUbuntuLabel(Start::sV(nameSize), engine::white, TextAlign::center, 0));
    name->setWidth(Start::sV(widthOfName(slot)));
    name->setEllipsis(true);
    name->setTouchable(false);
    nameLabels[index] = name;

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

// Showing a table
// --------------------------------------------------------------------------------------------

void MItemRendererOkeyViewTable::commitData() {
    if (const auto entry = data<Entry>()) showTable(*entry);
}

void MItemRendererOkeyViewTable::showTable(const std::shared_ptr<Table>& shown) {
    table = shown;
    setHeight(Start::sV(targetHeight + (table->isPotTable ? potHeight : 0)));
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
    playerAmount.ground->setWidth(Start::sV(isTeamTable ? teamWidth : playersPlace.width));
    MStaticPlumo::setTextToLabel(playerAmount.label,
                                 isTeamTable ? "4 (" + Storage::getValue("Team") + ")"
                                             : std::to_string(table->howManyPlayersNeededToStart));

    const double rise = Start::isGin ? goldRiseInGin : table->isPotTable ? goldRiseWithPot : 0;
    goldAmount.container->setY(Start::sV(goldPlace.y - rise));
    MStaticPlumo::setTextToLabel(goldAmount.label, Tools::getThousandNumberedString(table->goldAmount));
    potAmount.container->setVisible(table->isPotTable);
    MStaticPlumo::setTextToLabel(potAmount.label, Tools::getThousandNumberedString(table->potAmount));
}

void MItemRendererOkeyViewTable::showRules() {
    const auto text = [](const std::string& key) { return Storage::getValue(key); };
    const double top = Start::sV(rulesTop + (table->isPotTable ? potHeight : 0));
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

void MItemRendererOkeyViewTable::showRule(const Badge& badge, const std::string& text, Color color) {
    TextStyle style = badge.label->style();
    style.color = color;
    style.size = Start::sV(rulesSize);
    badge.label->setStyle(style);
    badge.label->setText(text);
    if (badge.label->textSize().width > badge.ground->width() - 2 * Start::sV(besideRules)) {
        style.size = Start::sV(longRulesSize);
        badge.label->setStyle(style);
    }
    badge.label->setY(std::round((badge.ground->height() - badge.label->height()) / 2));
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
        const Point inside = inPixels(middle);
        node.moveTo({std::round(inside.x - node.width() / 2), std::round(inside.y - node.height() / 2)});
    };
    centre(*avatars[index], place);
    centre(*imageFrames[index], place);
    centre(*highlightButtons[index], place);
    centre(*sitButtons[index], {place.x, place.y + sitDown});
    centre(*crowns[index], {place.x, place.y - crownUp});
    nameLabels[index]->moveTo(
        {std::round(Start::sV(place.x) - nameLabels[index]->width() / 2), Start::sV(place.y + nameDown)});
}

void MItemRendererOkeyViewTable::showSlot(int slot) {
    const auto index = std::size_t(slot);
    const int seat = seatOf(slot);
    const auto player = seat < 0 ? nullptr : table->arrayPlayers[seat];
    avatars[index]->loadPlayerAvatar(player, KisiResimGostericiS::avatarSizeSquare);
    imageFrames[index]->setVisible(player != nullptr);
    nameLabels[index]->setVisible(player != nullptr);
    highlightButtons[index]->setVisible(player != nullptr);
    crowns[index]->setVisible(player && player->isVIP);
    sitButtons[index]->setVisible(seat >= 0 && !player);
    if (player) MStaticPlumo::setTextToLabel(nameLabels[index], player->facebookName);
}

// What players do
// --------------------------------------------------------------------------------------------

void MItemRendererOkeyViewTable::oynaClickTiklandi(int seat) {
    // The server decides; it also lets players change their table.
    if (OurPlayer::IsInTable())
        LogicClass::mainClass->uyariMesajiEkraninaYazVeOneGetir(Storage::getValue("AlreIn"));
    if (!table || seat < 0) return;
    Packet request(C::packetCodeIWantToSitThatTable);
    request.putInt(table->saloonID);
    request.putInt(table->tableID);
    request.putByte(seat);
    Start::logicClass->sendPacketToHost(request);
}

void MItemRendererOkeyViewTable::highlightButtonClickTiklandi(int seat) {
    const auto player = table && seat >= 0 ? table->arrayPlayers[seat] : nullptr;
    if (player) LogicClass::mainClass->kisiBilgiEkraniniGoster(player);
}
