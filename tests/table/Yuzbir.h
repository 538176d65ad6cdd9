#pragma once
#include <gmock/gmock.h>

#include "model/Player.h"
#include "model/Table.h"
#include "model/TilesOf101.h"
#include "results/GameEndingPanel101S.h"
#include "support/Client.h"
#include "support/SaloonMessages.h"
#include "table/MasaEkraniS.h"
#include "table/yuzbir/MasaEkraniTableZone101S.h"
#include "ui/pieces/GenericTileS.h"

/** A table of 101 at which the test sends the server's packets. We are on seat 0. */
class ScriptedTableOf101 : public Client {
public:
    using Message = server::Message;
    using Widget = GenericTileS*;
    static constexpr int indicator = 0x45;  // a red 5, so the red 6 is the wild tile

    explicit ScriptedTableOf101(bool withHelp = true) : Client(Edition::yuzbir) {
        signsInAsGuest();
        server().takesFirst = [this](auto&, const auto& request) {
            const bool isMove = isOneOf(
                request, {asks::takeTile, asks::takeLeftTile, asks::announceOpening, asks::announceAdding,
                          asks::playTurn, asks::playForPairs, asks::showIndicator});
            if (isMove) moves.push_back(request);
            return isMove;
        };
        hears(said::saloonEntered()).hears(said::weSatDown(0));
        for (const int seat : {1, 2, 3})
            hears(said::neighbourSatDown(seat, 900 + seat, names[std::size_t(seat)]));
        OurPlayer::activeTable->withHelp = withHelp;
        hears(Message{tells::tableStatus}.int32(said::saloon).int32(said::table).byte(16));
    }

    ScriptedTableOf101& hears(const Message& message) { return Client::hears(message), *this; }
    ScriptedTableOf101& waits(double seconds) { return Client::waits(seconds), *this; }

    /** Deals us these tiles. The number of a tile is its index in this list. */
    ScriptedTableOf101& deals(const std::vector<int>& tiles, int firstSeat = 0) {
        Message deal = Message{tells::tilesDealt}.byte(indicator).byte(int(tiles.size()));
        for (int set = 0; const int face : tiles) deal.byte(face).byte(set++);
        hears(deal.byte(firstSeat).byte(40));
        waits(0.5);
        return *this;
    }
    ScriptedTableOf101& discards(int face, int set, int next, int missesLeft = 0) {
        hears(Message{tells::tileDiscarded}.byte(face).byte(set).byte(missesLeft).byte(next).byte(40));
        waits(0.6);
        return *this;
    }

    TilesOf101& game() const { return *OurPlayer::activeTable->gameAs<TilesOf101>(); }
    const Table& table() const { return *OurPlayer::activeTable; }
    Widget tileWithSet(int set) {
        for (const Widget tile : robot().all<GenericTileS>())
            if (tile->tileInfo && tile->tile.setIndex == set) return tile;
        return nullptr;
    }
    /** All tiles of the game with their places as one text, so that a test can compare two moments. */
    std::string snapshot() const {
        std::vector<std::string> lines;
        for (const auto& tile : game().all())
            lines.push_back(std::to_string(tile->tile.setIndex) + "@" + std::to_string(tile->tileOfArea) +
                            "/" + std::to_string(tile->isOnRack() ? tile->tilePosition : -1));
        std::ranges::sort(lines);
        std::string text;
        for (const auto& line : lines) text += line + " ";
        return text;
    }

    static Point middleOf(const Node* node) {
        const Rectangle box = node->stageBox();
        return {std::round(box.x + box.width / 2), std::round(box.y + box.height / 2)};
    }
    static constexpr Point ourDiscards{1224, 455}, leftDiscards{55, 455};
    ScriptedTableOf101& drags(const Node* tile, Point place) {
        robot().press(middleOf(tile));
        robot().move(place);
        robot().release(place);
        waits(0.4);
        return *this;
    }
    ScriptedTableOf101& presses(const char* key) {
        robot().tap(Storage::getValue(key));
        waits(0.1);
        return *this;
    }
    std::vector<server::Request> takeMoves() {
        waits(0.1);
        return std::exchange(moves, {});
    }
    std::vector<server::PacketKind> takeMoveKinds() {
        std::vector<server::PacketKind> kinds;
        for (const auto& move : takeMoves()) kinds.push_back(rowOf(move));
        return kinds;
    }

private:
    static constexpr std::array names{"", "Can", "Ece", "Ada"};
    std::vector<server::Request> moves;
};
