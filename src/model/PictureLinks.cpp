#include "model/PictureLinks.h"

#include <fmt/format.h>

#include "facades/C.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "settings/Deployment.h"

namespace {

/** Percent-encodes an ID or a token. These texts come from outside and must not be
 * able to change the address. */
std::string encoded(std::string_view text) {
    std::string result;
    for (const char each : text) {
        const auto byte = static_cast<unsigned char>(each);
        if (byte < 0x80 &&
            (std::isalnum(byte) || std::string_view("-._~").find(each) != std::string_view::npos))
            result += each;
        else
            result += fmt::format("%{:02X}", byte);
    }
    return result;
}

std::string scheme() { return Start::isIOS() ? "https" : "http"; }

std::string atNetwork(const std::string& id, const char* size) {
    const std::string& token = OurPlayer::facebookAccessKey;
    const bool withToken = C::client_mobile_use_token_at_images && !token.empty();
    return (withToken ? "https" : scheme()) + "://" + Deployment::value("links", "social-pictures") + "/" +
           encoded(id) + "/picture?type=" + size + (withToken ? "&access_token=" + encoded(token) : "");
}

std::string inCache(const std::string& id, const char* size) {
    return scheme() + "://" + Deployment::value("links", "picture-cache") +
           "/imagecache/image.php?fbid=" + encoded(id) + "&size=" + size + C::gameString;
}

}  // namespace

std::string PictureLinks::square(const std::string& id) { return atNetwork(id, "square"); }
std::string PictureLinks::normal(const std::string& id) { return atNetwork(id, "normal"); }
std::string PictureLinks::squareCached(const std::string& id) { return inCache(id, "square"); }
std::string PictureLinks::normalCached(const std::string& id) { return inCache(id, "normal"); }
