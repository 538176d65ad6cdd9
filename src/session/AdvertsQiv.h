#pragma once

/**
 * The place where a platform's advert service can be attached. There is none yet, so the lobby shows no
 * adverts. A service must set `initCompleted`, ask for consent after 0.25 s and for the advertising
 * identifier after 0.5 s, and then inform the lobby.
 */
class AdvertsQiv {
public:
    void initQIV() { initStarted = true; }
    void requestConsent() {}
    void requestIDFA() {}

    bool initStarted = false;
    bool initCompleted = false;
};
