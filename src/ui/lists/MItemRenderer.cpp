#include "ui/lists/MItemRenderer.h"

#include <fmt/format.h>

#include "assets/Assets.h"
#include "model/Player.h"
#include "model/Table.h"
#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"
#include "ui/players/KisiResimGostericiS.h"

namespace {

// Design units
constexpr double textSize = 12, smallestName = 10, smallestValue = 7, rowHeightUnits = 36;
constexpr double iconSize = 16, iconStart = 2, iconStep = 14;

using Properties = MItemRendererProperties;

std::string number(double value) { return fmt::format("{:.0f}", value); }

std::string textOf(const Player& player, std::string_view name) {
    if (name == "İsim") return player.facebookName;
    if (name == "Puan") return number(player.point);
    if (name == "Durum") return player.getInGameText();
    return {};
}

std::string textOf(const Table& table, std::string_view name) {
    if (name == "Masa Sahibi") {
        const bool hasHost = table.hostSeatID >= 0 && table.hostSeatID < table.seatCount();
        const auto host = hasHost ? table.arrayPlayers[table.hostSeatID] : nullptr;
        return host ? host->facebookName : "";
    }
    if (name == "İçeride") return number(table.getCurrentPlayerAmount());
    if (name == "Oyuncu Sayısı") return table.getOyuncuSayisiText();
    if (name == "Hız") return number(table.gameSpeed) + " " + Storage::getValue("Seconds");
    if (name == "Sohbet") return Storage::getValue(table.openChatGame == 0 ? "Off" : "On");
    if (name == "Bitiş Puanı") return number(table.endPoint);
    if (name == "Gösterge") return Storage::getValue(table.gostergeli == 0 ? "No" : "Yes");
    return {};
}

std::string textOf(const Record& record, const Properties& column) {
    if (const auto player = record.as<Player>()) return textOf(*player, column.dataName);
    if (const auto table = record.as<Table>()) return textOf(*table, column.dataName);
    const auto row = record.as<GridRow>();
    const auto found = row ? row->find(column.dataName) : GridRow::const_iterator{};
    return row && found != row->end() ? found->second : "";
}

void centreInHeight(Node& node, double height) {
    node.setY(std::max(0.0, std::round((height - node.height()) / 2)));
}

}  // namespace

MItemRenderer::MItemRenderer(GridColumns gridColumns, std::size_t index)
    : columns(std::move(gridColumns)), columnIndex(index) {
    setHeight(column().rowHeight);
}

Ref<Label> MItemRenderer::getRowLabel() { return MStaticPlumo::getArialLabel(textSize, engine::black); }

double MItemRenderer::calculateRowHeight(double /*paddingY*/) { return rowHeightUnits; }

void MItemRenderer::initialize() {
    ListRow::initialize();
    if (column().dataType == Properties::DataType::label) {
        label = add(getRowLabel());
        label->setEllipsis(true);  // a long name must not run into the next column
        return;
    }
    face = add(make<KisiResimGostericiS>(column().rowHeight, column().rowHeight, false));
    face->setVisible(false);
}

void MItemRenderer::commitData() {
    const auto player = data<Player>();
    const double left = column().padding;
    if (label) {
        const bool isName = column().dataName == "İsim";
        const double room = showStatusIcons(isName ? player.get() : nullptr);
        const double end = columnIndex + 1 == columns->size() ? Properties::scrollBarRoom : 0;
        MStaticPlumo::setTextToLabel(label, textOf(record(), column()));
        label->setWidth(std::max(0.0, column().calculatedWidth - end - room - left));
        MStaticPlumo::shrinkTextToFit(label, textSize, isName ? smallestName : smallestValue);
        label->setX(room + left);
        centreInHeight(*label, height());
    } else if (player && column().dataName == "Resim") {
        face->loadPlayerAvatar(player, KisiResimGostericiS::avatarSizeSquare, column().isIndividual);
        face->setVisible(true);
        face->setX(left);
    }
}

double MItemRenderer::showStatusIcons(const Player* player) {
    const std::pair<bool, engine::TextureRef> states[] = {
        {player && player->isVIP, Assets::profileStar},
        {player && player->isBOOST, Assets::profileFire},
        {player && player->isSHIELD, Assets::profileShield}};
    double room = 0;
    for (std::size_t i = 0; i < statusIcons.size(); ++i) {
        const auto& [isSet, picture] = states[i];
        Ref<Image>& icon = statusIcons[i];
        if (icon) icon->setVisible(isSet);
        if (!isSet) continue;
        if (!icon) {
            icon = add(make<Image>(getTex(picture)));
            icon->resizeTo({iconSize, iconSize});
        }
        if (room == 0) room = iconStart;
        icon->setX(room);
        centreInHeight(*icon, height());
        room += iconStep;
    }
    return room;
}
