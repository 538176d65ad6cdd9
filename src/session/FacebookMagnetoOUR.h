#pragma once
#include <functional>
#include <map>
#include <string>

#include "engine/time/Timer.h"

class FacebookMagneto;

/** Where the program runs inside a page, the page knows who is signed in to the social network: asks it twice
 * a second until it tells. */
class FacebookMagnetoOUR {
public:
    explicit FacebookMagnetoOUR(FacebookMagneto& holder);

    void initFM();
    void forget();

    static bool isAccessTokenCanBeValid(const std::string& token);

    /** Calls a function of the page by name and gives its answer; none without a page. */
    static inline std::function<std::string(const std::string&)> pageBridge;
    /** What the program was started with: "uid", "firstName" and "accessToken". */
    static inline std::map<std::string, std::string> pageStartParameters;

private:
    void getAccessTokenIfNotReceived();
    void deliver(const std::string& id, const std::string& token, const std::string& name);

    FacebookMagneto& facebookMagnetoo;
    std::string accessToken, idd, firstName;
    engine::Timer timer;
};
