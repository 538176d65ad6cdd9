#pragma once
#include "session/SocialExtension.h"

/**
 * Signs in to the social network on phones. Each request delivers one identity, as soon as all its
 * parts are known.
 */
class FacebookQiv : public engine::Owner {
public:
    void init();
    /** Called repeatedly after `requestProfileForQivEnabled` has been set. It starts the sign-in once, as
     * soon as the extension is ready. */
    void requestProfileCallForFacebookQiv();
    void logout();

    bool requestProfileForQivEnabled = false;

private:
    void login();
    bool successHandler();
    void errorHandler(engine::Event& event);
    void forget();

    std::optional<std::string> facebookQivUserId, facebookQivAccessToken, facebookQivFirstName;
    bool qivFacebookInitialized = false;
    bool qivFacebookInitializationCompleted = false;
    /** True while a request waits for an identity. The next complete identity is delivered. */
    bool successNeeded = false;
};
