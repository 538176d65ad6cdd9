#pragma once

/**
 * Where a platform's advert service is attached. There is none yet, so the lobby shows no adverts. An
 * attached service sets `initCompleted`, asks for consent after 0.25 s and for the advertising identifier
 * after 0.5 s, and tells the lobby when that is over.
 */
class AdvertsQiv {
public:
    void initQIV() { initStarted = true; }
    void requestConsent() {}
    void requestIDFA() {}

    bool initStarted = false;
    bool initCompleted = false;
};
