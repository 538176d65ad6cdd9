#include "menu/account/PacedRequest.h"

#include "engine/Tools.h"
#include "facades/LogicClass.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"

namespace {

constexpr double pauseMillis = 9'000, leastMillis = 10;
constexpr double askAgainSeconds = 1;

bool isSignedIn() {
    return Start::logicClass && Start::logicClass->connectionEstablished && OurPlayer::us.playerIndex != -1;
}

}  // namespace

void PacedRequest::ask(const Packet& wish) {
    waiting.emplace(wish);
    if (turn.isRunning()) return;
    const double left = lastRequestTime + pauseMillis - engine::Tools::getTimeInMillis();
    turn = engine::afterGlobal(std::max(left, leastMillis) / 1000, [this] { sendWhenPossible(); });
}

void PacedRequest::sendWhenPossible() {
    if (!waiting) return;
    if (!isSignedIn()) {
        turn = engine::afterGlobal(askAgainSeconds, [this] { sendWhenPossible(); });
        return;
    }
    lastRequestTime = engine::Tools::getTimeInMillis();
    Start::logicClass->sendPacketToHost(*waiting);
    waiting.reset();
}

void PacedRequest::forget() {
    turn.cancel();
    waiting.reset();
}
