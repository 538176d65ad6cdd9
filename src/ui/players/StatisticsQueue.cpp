#include "ui/players/StatisticsQueue.h"

#include "facades/Start.h"
#include "facades/Vocabulary.h"
#include "model/Player.h"

namespace {
constexpr double tickMillis = 2;
std::unique_ptr<Timer> playerToRequestTimer;
}  // namespace

void StatisticsQueue::ask(std::shared_ptr<Player> player) {
    playerToRequestInfo = std::move(player);
    if (!playerToRequestTimer)
        playerToRequestTimer =
            std::make_unique<Timer>(tickMillis, &StatisticsQueue::playerToRequestTimerEvent);
    playerToRequestTimer->start();
}

void StatisticsQueue::playerToRequestTimerEvent() {
    if (playerToRequestInfo && asking.mayGo()) {
        if (!playerToRequestInfo->requestAdditionalPlayerInfoFromServer()) asking.forget();
        playerToRequestInfo = nullptr;
    }
    if (!playerToRequestInfo) playerToRequestTimer->stop();
}
