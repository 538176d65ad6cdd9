#pragma once
#include <memory>

#include "table/pisti/HostScreen.h"

class Player;

/** Pişti: whom of the saloon we can invite to our table. */
class MasaDavetAlaniS : public HostScreen {
public:
    using PlayerRecord = std::shared_ptr<Player>;

    void resizeNow(double, double) override {}

    virtual void playerSalonaGeldi(const PlayerRecord&) {}
    virtual void playerSalondanCikti(const PlayerRecord&) {}
    virtual void aPlayerGotNewStatus(const PlayerRecord&) {}
    virtual void aPlayerGotNewPoint(const PlayerRecord&) {}
};
