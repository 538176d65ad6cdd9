#pragma once
#include <atomic>
#include <deque>
#include <map>
#include <memory>

#include "engine/Platform.h"

namespace engine {

/** Downloads pictures over HTTP, a few at a time. The size and the duration of a download are limited. */
class CurlPictureFetcher : public PictureFetcher {
public:
    int fetch(const std::string& link, Done done) override;
    void cancel(int id) override;

private:
    struct Order {
        std::string link;
        Done done;
        /** Set by cancel(). The thread that downloads the picture then stops. */
        std::atomic<bool> isCancelled = false;
    };
    void startNext();

    int lastId = 0, running = 0;
    std::map<int, std::shared_ptr<Order>> orders;
    std::deque<int> waiting;
};

}  // namespace engine
