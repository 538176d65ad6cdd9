#pragma once
#include <memory>

#include "facades/Vocabulary.h"

class Player;

/** Pişti: whom of the saloon we can invite to our table. */
class MasaDavetAlaniS : public Control {
public:
    using PlayerRecord = std::shared_ptr<Player>;

    virtual void playerSalonaGeldi(const PlayerRecord&) {}
    virtual void playerSalondanCikti(const PlayerRecord&) {}
    virtual void aPlayerGotNewStatus(const PlayerRecord&) {}
    virtual void aPlayerGotNewPoint(const PlayerRecord&) {}
};
