#pragma once
#include "ui/FittedText.h"

/**
 * A sign on the result panel of Gin. It can appear, fly and disappear, and a ring of light can shine around
 * it. Its position is its middle, not its upper left corner.
 */
class LitSign : public Control {
public:
    void appearNow(double seconds);
    void flyTo(Point middle, double seconds);
    virtual void disappearNow(double seconds);

    void startFx();
    /** Stops the animation of the light. The light itself stays visible. */
    void removefx() { fxLoop.cancel(); }

protected:
    /** Both sizes are in design units. */
    LitSign(Size size, double lightSize);
    void initialize() override;

    Running fade;

private:
    void animateFx();

    const double lightSize;
    Ref<Container> fxLayer;
    Ref<Image> light;
    Running fxLoop;
    std::size_t currentFxId = 0;
};

/** A number in a round frame: the score of a player, or the points of the deadwood. */
class GameEndingPanelGinScoreGroup : public LitSign {
public:
    explicit GameEndingPanelGinScoreGroup(int score);
    void show(int score);

protected:
    void initialize() override;

private:
    int score;
    FittedText scoreLabel;
};

/** A picture with the name of an ending, such as "Gin" or "You win". It shrinks while it disappears. */
class GameEndingPanelGinResultGroup : public LitSign {
public:
    struct Kind {
        const engine::TextureRef& picture;
        Size size;
    };
    static const Kind undercut, gin, bigGin, weWinTR, weWinEN, weLoseTR, weLoseEN;

    explicit GameEndingPanelGinResultGroup(const Kind& kind);
    void disappearNow(double seconds) override;

protected:
    void initialize() override;

private:
    const Kind& kind;
};
