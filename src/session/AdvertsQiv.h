#pragma once

/**
 * The interface to an advert service. No service uses this interface yet, so the lobby shows no adverts. An
 * advert service must set `initCompleted`, ask for consent after 0.25 s and for the advertising identifier
 * after 0.5 s, and then inform the lobby.
 */
class AdvertsQiv {
public:
    void initQIV() { initStarted = true; }
    void requestConsent() {}
    void requestIDFA() {}

    bool initStarted = false;
    bool initCompleted = false;
};
