#include "engine/desktop/CurlPictureFetcher.h"

#include <curl/curl.h>

#include "engine/Runtime.h"
#include "engine/drawing/Bitmap.h"

namespace engine {
namespace {

constexpr int mostAtATime = 4;
constexpr long mostRedirects = 3, longestSeconds = 20;
constexpr std::size_t mostBytes = 2 << 20;
constexpr int longestSide = 2048;

struct Result {
    std::shared_ptr<const Bitmap> bitmap;
    PictureFetcher::Failure failure = PictureFetcher::Failure::io;
};

Result download(const std::string& link, const std::atomic<bool>& isCancelled) {
    const std::unique_ptr<CURL, decltype(&curl_easy_cleanup)> transfer(curl_easy_init(), curl_easy_cleanup);
    std::vector<std::uint8_t> file;
    const auto take = +[](char* piece, std::size_t size, std::size_t count, void* into) -> std::size_t {
        auto& bytes = *static_cast<std::vector<std::uint8_t>*>(into);
        if (bytes.size() + size * count > mostBytes) return 0;
        bytes.insert(bytes.end(), piece, piece + size * count);
        return size * count;
    };
    const auto hasToStop = +[](void* flag, curl_off_t, curl_off_t, curl_off_t, curl_off_t) -> int {
        return *static_cast<const std::atomic<bool>*>(flag);
    };
    CURL* curl = transfer.get();
    curl_easy_setopt(curl, CURLOPT_URL, link.c_str());
    curl_easy_setopt(curl, CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(curl, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(curl, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(curl, CURLOPT_MAXREDIRS, mostRedirects);
    curl_easy_setopt(curl, CURLOPT_TIMEOUT, longestSeconds);
    curl_easy_setopt(curl, CURLOPT_FAILONERROR, 1L);
    curl_easy_setopt(curl, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(curl, CURLOPT_WRITEFUNCTION, take);
    curl_easy_setopt(curl, CURLOPT_WRITEDATA, &file);
    curl_easy_setopt(curl, CURLOPT_NOPROGRESS, 0L);
    curl_easy_setopt(curl, CURLOPT_XFERINFOFUNCTION, hasToStop);
    curl_easy_setopt(curl, CURLOPT_XFERINFODATA, &isCancelled);
    const CURLcode code = curl_easy_perform(curl);
    if (code == CURLE_PEER_FAILED_VERIFICATION) return {nullptr, PictureFetcher::Failure::security};
    if (code != CURLE_OK) return {};
    try {
        return {std::make_shared<Bitmap>(decodePicture(file, longestSide)), PictureFetcher::Failure::none};
    } catch (const std::exception&) {
        return {};
    }
}

}  // namespace

int CurlPictureFetcher::fetch(const std::string& link, Done done) {
    static const bool isReady = curl_global_init(CURL_GLOBAL_DEFAULT) == 0;
    (void)isReady;
    const auto order = orders.emplace(++lastId, std::make_shared<Order>()).first->second;
    order->link = link;
    order->done = std::move(done);
    waiting.push_back(lastId);
    startNext();
    return lastId;
}

void CurlPictureFetcher::cancel(int id) {
    if (const auto order = orders.extract(id)) order.mapped()->isCancelled = true;
}

void CurlPictureFetcher::startNext() {
    while (running < mostAtATime && !waiting.empty()) {
        const int id = waiting.front();
        waiting.pop_front();
        const auto found = orders.find(id);
        if (found == orders.end()) continue;
        ++running;
        const auto result = std::make_shared<Result>();
        runtime().work(
            [result, order = found->second] { *result = download(order->link, order->isCancelled); },
            [this, result, id] {
                --running;
                startNext();
                if (const auto order = orders.extract(id))
                    order.mapped()->done(result->bitmap, result->failure);
            });
    }
}

}  // namespace engine
