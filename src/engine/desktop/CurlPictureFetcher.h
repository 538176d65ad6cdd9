#pragma once
#include <deque>
#include <memory>
#include <set>

#include "engine/Platform.h"

namespace engine {

/** Fetches pictures over HTTP within fixed limits, a few at a time. */
class CurlPictureFetcher : public PictureFetcher {
public:
    int fetch(const std::string& link, Done done) override;
    void cancel(int id) override;

private:
    struct Order {
        int id;
        std::string link;
        Done done;
    };
    void startNext();

    int lastId = 0, running = 0;
    std::deque<Order> waiting;
    std::set<int> wanted;
};

}  // namespace engine
