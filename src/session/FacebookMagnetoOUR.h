#pragma once
#include <functional>
#include <map>
#include <string>

#include "engine/time/Timer.h"

class FacebookMagneto;

/**
 * Gets the player's identity in the social network from the web page that contains the program. It asks the
 * page twice a second until the identity is complete.
 */
class FacebookMagnetoOUR {
public:
    explicit FacebookMagnetoOUR(FacebookMagneto& holder);

    void initFM();
    void forget();

    static bool isAccessTokenCanBeValid(const std::string& token);

    /** Calls a function of the web page by its name and returns the answer. `pageBridge` is empty if the
     * program doesn't run in a web page. */
    static inline std::function<std::string(const std::string&)> pageBridge;
    /** The values with which the page started the program: "uid", "firstName" and "accessToken". */
    static inline std::map<std::string, std::string> pageStartParameters;

private:
    void getAccessTokenIfNotReceived();
    void deliver(const std::string& id, const std::string& token, const std::string& name);

    FacebookMagneto& facebookMagnetoo;
    std::string accessToken, idd, firstName;
    engine::Timer timer;
};
