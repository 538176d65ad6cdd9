#pragma once
#include <memory>
#include <string>
#include <vector>

class FacebookMagnetoOUR;

class FacebookMagnetoObserver {
public:
    virtual ~FacebookMagnetoObserver() = default;
    /** Called when the player's identity in the social network has arrived. */
    virtual void facebookAsamasiGecildi(const std::string& id, const std::string& firstName) = 0;
};

/**
 * Keeps the player's identity in the social network while the program runs. On phones the identity comes from
 * the sign-in extension (FacebookQiv), otherwise from the web page that contains the program
 * (FacebookMagnetoOUR).
 */
class FacebookMagneto {
public:
    FacebookMagneto();
    ~FacebookMagneto();

    /** Whether this device has a source for the identity: the sign-in extension or a web page. */
    static bool hasProvider();

    void addObserver(std::shared_ptr<FacebookMagnetoObserver> observer) {
        observers.push_back(std::move(observer));
    }
    /** Starts asking the web page for the identity. Does nothing on phones. */
    void initFM();
    void oneApiConnected(const std::string& id, const std::string& token, const std::string& firstName);
    /** Passes the identity to the observers again, if it is already known. Returns false if it isn't. */
    bool weAreDisconnectedIfWeHaveValuesWeShouldContinue();
    void removeSavedFacebookValuesLoggedOut();
    bool isHeld() const { return connectionMade; }
    const std::string& token() const { return accessToken; }

private:
    std::string idd, accessToken, firstName;
    bool connectionMade = false;
    std::vector<std::shared_ptr<FacebookMagnetoObserver>> observers;
    std::unique_ptr<FacebookMagnetoOUR> fmOUR;
};
