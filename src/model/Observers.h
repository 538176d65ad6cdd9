#pragma once
#include <algorithm>
#include <vector>

/** A list of observers. They are notified in the order in which they were added. An observer must remove
 * itself before it is destroyed. */
template <class Observer>
class Observers {
public:
    void add(Observer* observer) { list.push_back(observer); }
    void remove(Observer* observer) {
        const auto found = std::ranges::find(list, observer);
        if (found != list.end()) list.erase(found);
    }

    template <class... Parameters, class... Arguments>
    void tell(void (Observer::*event)(Parameters...), const Arguments&... arguments) const {
        // A notified observer can remove others. So the loop uses a copy of the list and
        // skips removed observers.
        for (auto* observer : std::vector<Observer*>(list))
            if (std::ranges::find(list, observer) != list.end()) (observer->*event)(arguments...);
    }

private:
    std::vector<Observer*> list;
};
