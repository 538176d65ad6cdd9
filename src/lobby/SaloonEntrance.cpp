#include "lobby/SaloonEntrance.h"

#include "engine/Tools.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "protocol/Packet.h"

namespace {
// Milliseconds
constexpr double triesEvery = 50;
constexpr double longestWait = 30'000;
constexpr double restAfterEntrance = 3'000, restAfterRequest = 500;
}  // namespace

SaloonEntrance::SaloonEntrance() : timer(triesEvery, [this] { tryNow(); }) {}

void SaloonEntrance::wishFor(int saloonIndex) {
    if (saloonIndex == none || OurPlayer::IsInSaloon()) return;
    requestedToEnterSaloonIndex = saloonIndex;
    requestedToEnterSaloonTime = engine::Tools::getTimeInMillis();
    timer.start();
}

void SaloonEntrance::entered() {
    lastSaloonEntranceTime = engine::Tools::getTimeInMillis();
    requestedToEnterSaloonIndex = none;
}

void SaloonEntrance::tryNow() {
    const double now = engine::Tools::getTimeInMillis();
    // The player's choice is dropped if the server hasn't sent anything since the last request, because the
    // client must not send a second request before the answer. A choice that is too old is dropped, too.
    if (entering.isWaiting() || now - requestedToEnterSaloonTime > longestWait)
        requestedToEnterSaloonIndex = none;
    if (requestedToEnterSaloonIndex == none) return timer.stop();

    if (now - lastSaloonEntranceTime <= restAfterEntrance || OurPlayer::IsInSaloon() ||
        now - lastSaloonEntranceRequestTime < restAfterRequest)
        return;
    if (!entering.mayGo()) return;
    lastSaloonEntranceRequestTime = now;
    Packet request(C::packetCodeIWantToEnterSaloon);
    request.putInt(requestedToEnterSaloonIndex);
    Start::logicClass->sendPacketToHost(request);
    requestedToEnterSaloonIndex = none;
}
