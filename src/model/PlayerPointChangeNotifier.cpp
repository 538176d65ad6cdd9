#include "model/PlayerPointChangeNotifier.h"

using Observers = std::vector<PlayerPointObserver*>;

namespace {

void removeFrom(Observers& observers, PlayerPointObserver* observer) {
    const auto found = std::ranges::find(observers, observer);
    if (found != observers.end()) observers.erase(found);
}

void notify(const Observers& observers, const std::shared_ptr<Player>& player) {
    // A view that is told may close another one.
    for (auto* observer : Observers(observers))
        if (std::ranges::find(observers, observer) != observers.end()) observer->aPlayerGotNewPoint(player);
}

}  // namespace

void PlayerPointChangeNotifier::addObserver(PlayerPointObserver* observer, bool saloon, bool table) {
    if (saloon) playerPointSaloonObservers.push_back(observer);
    if (table) playerPointTableObservers.push_back(observer);
}

void PlayerPointChangeNotifier::removeObserver(PlayerPointObserver* observer) {
    removeFrom(playerPointSaloonObservers, observer);
    removeFrom(playerPointTableObservers, observer);
}

void PlayerPointChangeNotifier::notifyObservers(const std::shared_ptr<Player>& player, bool saloon,
                                                bool table) {
    if (!player) return;
    if (saloon) notify(playerPointSaloonObservers, player);
    if (table) notify(playerPointTableObservers, player);
}
