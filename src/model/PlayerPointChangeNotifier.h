#pragma once
#include <memory>

#include "model/Observers.h"

class Player;

/** A view that shows a player's gold and abilities. It must call removeObserver() before it is destroyed. */
class PlayerPointObserver {
public:
    virtual void aPlayerGotNewPoint(const std::shared_ptr<Player>& player) = 0;

protected:
    ~PlayerPointObserver() = default;
};

/** Notifies the views of the saloon, of the table or of both when a player's gold
 * or abilities have changed. */
class PlayerPointChangeNotifier {
public:
    static void addObserver(PlayerPointObserver* observer, bool saloon, bool table) {
        if (saloon) saloonObservers.add(observer);
        if (table) tableObservers.add(observer);
    }
    static void removeObserver(PlayerPointObserver* observer) {
        saloonObservers.remove(observer);
        tableObservers.remove(observer);
    }
    static void notifyObservers(const std::shared_ptr<Player>& player, bool saloon, bool table) {
        if (!player) return;
        if (saloon) saloonObservers.tell(&PlayerPointObserver::aPlayerGotNewPoint, player);
        if (table) tableObservers.tell(&PlayerPointObserver::aPlayerGotNewPoint, player);
    }

private:
    static inline Observers<PlayerPointObserver> saloonObservers, tableObservers;
};
