#pragma once
#include <memory>

#include "protocol/OneRequest.h"

class Player;

/**
 * Asks the server for the statistics of the player in the profile popup. After a request, the next one is
 * sent only when the client has received something from the server. If the popup has shown several players
 * in the meantime, the client asks only for the last one.
 */
class StatisticsQueue {
public:
    static void ask(std::shared_ptr<Player> player);

private:
    static void playerToRequestTimerEvent();

    static inline std::shared_ptr<Player> playerToRequestInfo;
    static inline OneRequest asking;
};
