#include "server/saloons/TableRecords.h"

#include <array>

#include "server/players/Player.h"
#include "server/saloons/Saloon.h"
#include "server/saloons/Table.h"

namespace server {

namespace {

struct TableName {
    const char* turkish;
    const char* english;
};
constexpr std::array<TableName, 5> tableNames{{{"Seri oyun", "Fast Play Game"},
                                               {"Yavaş ve stratejik oyun", "Slow and strategic game"},
                                               {"Yalnızca yüksek puanlılar", "Only high point players"},
                                               {"Herkes davetlidir", "Everyone is invited"},
                                               {"Sadece oyun", "Only Game"}}};

struct Seated {
    int seat;
    const Player& player;
};

/** The players at the table. Players who have left a running game are included, except in Pişti: clients of
 * Pişti free the seat at once. */
std::vector<Seated> seatedAt(const Table& table, Edition edition) {
    std::vector<Seated> found;
    for (int seat = 0; seat < table.rules.seats; ++seat) {
        const auto& place = table.seats[static_cast<std::size_t>(seat)];
        const bool isFreed = place.botPlays && edition == Edition::pisti;
        if (place.player && !isFreed) found.push_back({seat, *place.player});
    }
    return found;
}

void addSettings(Message& message, const Table& table) {
    const auto& rules = table.rules;
    message.byte(table.host)
        .byte(rules.seats)
        .byte(rules.team)
        .byte(rules.end)
        .byte(rules.seconds)
        .byte(rules.chat);
}

}  // namespace

bool isPreparedName(int name) { return name > 0 && name <= static_cast<int>(tableNames.size()); }

std::string nameOf(const Table& table, const Player& reader) {
    if (isPreparedName(table.rules.name)) {
        const auto& [turkish, english] = tableNames.at(static_cast<std::size_t>(table.rules.name) - 1);
        return reader.readsTurkish() ? turkish : english;
    }
    const auto* host = table.seats[static_cast<std::size_t>(table.host)].player;
    return host ? host->name : "";
}

void addTable(Message& message, const Table& table, Edition edition) {
    const auto& rules = table.rules;
    message.int32(table.id);
    addSettings(message, table);
    if (edition == Edition::okey) message.byte(1);
    if (edition == Edition::rummy500) message.byte(rules.jokers ? 2 : 0);
    if (edition == Edition::gin) message.byte(rules.mode);
    if (edition == Edition::yuzbir) message.flag(rules.help).flag(rules.rising).byte(0);
    const auto seated = seatedAt(table, edition);
    message.byte(static_cast<int>(seated.size()));
    for (const auto& [seat, player] : seated) message.byte(seat).int32(player.index);
    message.int16(rules.wins).int16(rules.points);
    message.flag(table.game != nullptr).int32(rules.stake).byte(rules.needed).int32(table.pot);
}

Message detailsOf(const Table& table, Edition edition, const Player& reader) {
    const auto& rules = table.rules;
    Message details{tells::tableDetails};
    details.int32(table.saloon.id).int32(table.id);
    addSettings(details, table);
    if (edition == Edition::gin) details.byte(rules.mode);
    if (edition == Edition::okey) details.byte(1);
    const auto seated = seatedAt(table, edition);
    details.byte(static_cast<int>(seated.size())).text(nameOf(table, reader));
    for (const auto& [seat, player] : seated) {
        details.byte(seat).int32(player.index).text(player.id).text(player.name).real(player.gold);
        details.flag(player.elite.isOn).flag(player.shield.isOn).int32(player.wins).flag(player.boost.isOn);
    }
    details.byte(table.status());
    for (const auto& [seat, player] : seated) {
        details.byte(seat).byte(0).byte(player.avatar).text(hiddenId);
    }
    details.int16(rules.wins).int16(rules.points);
    for (const auto& [seat, player] : seated) {
        details.byte(seat).int16(player.level).flag(player.tableChat);
    }
    details.int32(rules.stake).int32(rules.tournament).byte(0).int32(table.pot);
    if (edition == Edition::yuzbir) details.flag(rules.help).flag(rules.rising).byte(0);
    return details.flag(false);
}

Message arrivalOf(const Player& player, const Table& table, int seat) {
    Message arrival{tells::seatTaken};
    arrival.int32(table.saloon.id).int32(table.id).byte(seat);
    arrival.int32(player.index).text(player.id).text(player.name).int32(0);
    arrival.flag(player.elite.isOn).flag(player.shield.isOn);
    arrival.int32(player.wins).flag(player.boost.isOn).byte(0).byte(player.avatar).text(hiddenId);
    return arrival.int16(player.level).flag(player.tableChat).real(player.gold);
}

}  // namespace server
