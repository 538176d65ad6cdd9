#include "session/FacebookMagnetoOUR.h"

#include "engine/text/Utf8.h"
#include "session/FacebookMagneto.h"

namespace {

constexpr double pollMillis = 500;
constexpr int longestNonsense = 10;

/** Calls a function of the web page and stores the result in `answer`. If the call fails, `answer` keeps its
 * previous value, and the client calls the function again later. */
void ask(const char* function, std::string& answer) {
    try {
        answer = FacebookMagnetoOUR::pageBridge(function);
    } catch (const std::exception&) {
    }
}

std::string startParameter(const char* key) {
    const auto& given = FacebookMagnetoOUR::pageStartParameters;
    const auto found = given.find(key);
    return found == given.end() ? std::string() : found->second;
}

}  // namespace

FacebookMagnetoOUR::FacebookMagnetoOUR(FacebookMagneto& holder)
    : facebookMagnetoo(holder), timer(pollMillis, [this] { getAccessTokenIfNotReceived(); }) {}

void FacebookMagnetoOUR::initFM() { timer.start(); }

void FacebookMagnetoOUR::forget() {
    timer.stop();
    accessToken.clear();
    idd.clear();
    firstName.clear();
}

bool FacebookMagnetoOUR::isAccessTokenCanBeValid(const std::string& token) {
    // While the page has no token, it answers with a short text such as "L" or "A". Only a longer text can be
    // a token.
    return engine::lengthInUnits(token) > longestNonsense;
}

void FacebookMagnetoOUR::getAccessTokenIfNotReceived() {
    if (facebookMagnetoo.isHeld()) return timer.stop();
    if (pageBridge) {
        if (!isAccessTokenCanBeValid(accessToken)) ask("requestingAT", accessToken);
        if (idd.empty()) ask("requestingID", idd);
        if (firstName.empty()) ask("requestingFN", firstName);
    }
    const auto isWhole = [](const std::string& id, const std::string& token, const std::string& name) {
        return isAccessTokenCanBeValid(token) && !id.empty() && !name.empty();
    };
    if (isWhole(idd, accessToken, firstName)) return deliver(idd, accessToken, firstName);
    const std::string id = startParameter("uid"), token = startParameter("accessToken"),
                      name = startParameter("firstName");
    if (isWhole(id, token, name)) deliver(id, token, name);
}

void FacebookMagnetoOUR::deliver(const std::string& id, const std::string& token, const std::string& name) {
    timer.stop();
    facebookMagnetoo.oneApiConnected(id, token, name);
}
