#pragma once
#include <atomic>
#include <deque>
#include <map>
#include <memory>

#include "engine/Platform.h"

namespace engine {

/** Fetches pictures over HTTP within fixed limits, a few at a time. */
class CurlPictureFetcher : public PictureFetcher {
public:
    int fetch(const std::string& link, Done done) override;
    void cancel(int id) override;

private:
    struct Order {
        std::string link;
        Done done;
        /** Read by the thread that downloads, which then gives up. */
        std::atomic<bool> isCancelled = false;
    };
    void startNext();

    int lastId = 0, running = 0;
    std::map<int, std::shared_ptr<Order>> orders;
    std::deque<int> waiting;
};

}  // namespace engine
