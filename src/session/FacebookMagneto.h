#pragma once
#include <memory>
#include <string>
#include <vector>

class FacebookMagnetoOUR;

class FacebookMagnetoObserver {
public:
    virtual ~FacebookMagnetoObserver() = default;
    /** A social identity has arrived. */
    virtual void facebookAsamasiGecildi(const std::string& id, const std::string& firstName) = 0;
};

/**
 * Holds the identity in the social network for the run. On phones it comes from the sign-in extension
 * (FacebookQiv), elsewhere from the page that the program runs in (FacebookMagnetoOUR).
 */
class FacebookMagneto {
public:
    FacebookMagneto();
    ~FacebookMagneto();

    /** Whether anybody could tell us an identity, here and now. */
    static bool hasProvider();

    void addObserver(std::shared_ptr<FacebookMagnetoObserver> observer) {
        observers.push_back(std::move(observer));
    }
    /** Asks the page for an identity, unless we are on a phone. */
    void initFM();
    void oneApiConnected(const std::string& id, const std::string& token, const std::string& firstName);
    /** Hands a held identity over again; false when there is none. */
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
