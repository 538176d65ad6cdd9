#pragma once
#include <algorithm>
#include <vector>

/** Who wants to be told of something, in the order of coming. They take themselves off before they go. */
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
        // Who is told may close others.
        for (auto* observer : std::vector<Observer*>(list))
            if (std::ranges::find(list, observer) != list.end()) (observer->*event)(arguments...);
    }

private:
    std::vector<Observer*> list;
};
