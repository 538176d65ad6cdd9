#pragma once
#include "session/SocialExtension.h"

/** The social network's sign-in on phones. Hands one whole identity over for each request. */
class FacebookQiv : public engine::Owner {
public:
    void init();
    /** Called again and again after arming; acts once, when the extension is ready. */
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
    /** An identity is awaited; the next whole one is handed over. */
    bool successNeeded = false;
};
