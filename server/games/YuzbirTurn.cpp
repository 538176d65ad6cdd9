#include "server/games/YuzbirTurn.h"

#include <algorithm>

#include "server/links/Bytes.h"

namespace server {

namespace {

YuzbirMeld::Kind meldKindOf(bool isRun, bool isSet, bool isPair) {
    if (isRun + isSet + isPair != 1) throw BadPacket("lays a meld of no single kind");
    return isRun ? YuzbirMeld::Kind::run : isSet ? YuzbirMeld::Kind::set : YuzbirMeld::Kind::pair;
}

bool isPair(const YuzbirStep& step) { return step.meldKind == YuzbirMeld::Kind::pair; }

}  // namespace

std::vector<YuzbirStep> yuzbirSteps(const Fields& move) {
    // A field that is repeated has its values in the order of the steps. Each reader returns the
    // next value of its field.
    const auto reader = [&](std::string_view name) {
        return [values = move.numbers(name), next = std::size_t{0}]() mutable { return values.at(next++); };
    };
    auto isRun = reader("run"), isSet = reader("set"), isPair = reader("pair"), count = reader("tiles");
    auto tile = reader("tile"), meld = reader("meld"), atEnd = reader("end");
    std::vector<YuzbirStep> steps;
    for (const int type : move.numbers("type")) {
        if (type < 1 || type > 4) throw BadPacket("has a step of an unknown kind");
        YuzbirStep step{.kind = static_cast<YuzbirStep::Kind>(type)};
        if (step.kind == YuzbirStep::Kind::lay) {
            const bool run = isRun() != 0, set = isSet() != 0;
            step.meldKind = meldKindOf(run, set, isPair() != 0);
            for (int tiles = count(); tiles > 0; --tiles) step.sets.push_back(tile());
        } else if (step.kind != YuzbirStep::Kind::takeLeft) {
            step.sets.push_back(tile());
        }
        if (step.kind == YuzbirStep::Kind::add) {
            step.toPairs = isPair() != 0;
            step.meld = meld();
            step.atEnd = atEnd() != 0;
        }
        steps.push_back(std::move(step));
    }
    return steps;
}

bool isMeldedBy(const std::vector<YuzbirStep>& steps, const OkeyTile& tile) {
    return std::ranges::any_of(steps, [&](const YuzbirStep& step) {
        return step.kind != YuzbirStep::Kind::drop && std::ranges::count(step.sets, tile.set) > 0;
    });
}

void YuzbirTurn::play(const std::vector<YuzbirStep>& steps) {
    using enum YuzbirStep::Kind;
    for (std::size_t event = 0; event < steps.size(); ++event) {
        const auto& step = steps[event];
        if (step.kind == add) this->add(step, static_cast<int>(event));
        if (step.kind != lay) continue;
        const bool isOpening = !opening();
        this->lay(step, static_cast<int>(event));
        const bool goesOn = event + 1 < steps.size() && steps[event + 1].kind == lay &&
                            isPair(steps[event + 1]) == isPair(step);
        if (isOpening && !goesOn) open();
        if (hasFailedToOpen) return;
    }
    takeWithheldBack();
}

OkeyTile YuzbirTurn::fromHand(int set) {
    const auto found = std::ranges::find(hand, set, &OkeyTile::set);
    if (found == hand.end()) throw BadPacket("lays a tile that it does not have");
    const auto tile = *found;
    hand.erase(found);
    return tile;
}

void YuzbirTurn::lay(const YuzbirStep& step, int event) {
    const bool arePairs = isPair(step);
    if (opening() && !arePairs && opening()->withPairs) throw BadPacket("lays melds after pairs");
    if (opening() && arePairs && !board.hasPairsOpening()) throw BadPacket("lays pairs before anybody else");
    YuzbirMeld meld{step.meldKind, {}};
    for (const int set : step.sets) meld.tiles.push_back(fromHand(set));
    if (!isMeld(meld, board.okey)) throw BadPacket("lays what is no meld");

    wanted.withPairs = arePairs;
    auto& melds = board.meldsOf(arePairs);
    melds.push_back(meld);
    if (std::exchange(withholds, false)) {
        withheld = Withheld{arePairs, melds.size() - 1};
        return;
    }
    wanted.value += arePairs ? 1 : pointsOf(meld, board.okey);
    Message laid{tells::meldLaid};
    addMeld(laid.byte(seat).int16(event).byte(0), meld);
    tell(laid.flag(false).byte(0));
}

void YuzbirTurn::open() {
    int& needed = wanted.withPairs ? board.pairsNeeded : board.pointsNeeded;
    hasFailedToOpen = wanted.value < needed;
    if (hasFailedToOpen) return;
    opening() = wanted;
    const int pairs = wanted.withPairs ? wanted.value : 0;
    tell(Message{tells::handOpened}
             .byte(seat)
             .flag(wanted.withPairs)
             .flag(!wanted.withPairs)
             .byte(pairs)
             .int16(wanted.value - pairs));
    if (!isRising) return;
    needed = wanted.value + 1;
    tell(Message{tells::targetsRise}
             .flag(false)
             .flag(false)
             .byte(board.pairsNeeded)
             .int16(board.pointsNeeded));
}

void YuzbirTurn::add(const YuzbirStep& step, int event) {
    if (!opening()) throw BadPacket("adds to a meld before it has opened");
    auto& melds = board.meldsOf(step.toPairs);
    const auto place = static_cast<std::size_t>(step.meld);
    if (step.meld < 0 || place >= melds.size()) throw BadPacket("adds to a meld that is not there");
    const auto tile = fromHand(step.sets.front());
    auto changed = extended(melds[place], tile, step.atEnd, board.okey);
    if (!changed) throw BadPacket("adds a tile that does not fit");
    melds[place] = std::move(changed->meld);
    if (changed->freed) hand.push_back(*changed->freed);

    const bool isSameList = withheld && withheld->isPair == step.toPairs;
    if (isSameList && withheld->place == place) return;
    const int placeForOthers = step.meld - (isSameList && withheld->place < place ? 1 : 0);
    Message toPlayer{tells::tileAdded};
    toPlayer.byte(seat).int16(event);
    Message toOthers = toPlayer;
    toOthers.byte(tile.face).byte(tile.set).flag(step.toPairs).byte(placeForOthers).flag(step.atEnd);
    toOthers.byte(changed->freed ? changed->freed->set : -1);
    echoes.push_back({toPlayer, toOthers});
    if (changed->freed) tell(Message{tells::okeyFreed}.byte(seat));
}

void YuzbirTurn::takeWithheldBack() {
    if (!withheld) return;
    auto& melds = board.meldsOf(withheld->isPair);
    const auto meld = melds.begin() + static_cast<std::ptrdiff_t>(withheld->place);
    hand.insert(hand.end(), meld->tiles.begin(), meld->tiles.end());
    melds.erase(meld);
}

}  // namespace server
