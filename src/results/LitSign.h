#pragma once
#include "ui/FittedText.h"

/** A sign on Gin's result that comes, flies and goes, and round which a ring of light can turn. Its place is
 * its middle. */
class LitSign : public Control {
public:
    void appearNow(double seconds);
    void flyTo(Point middle, double seconds);
    virtual void disappearNow(double seconds);

    void startFx();
    /** The light stands still. */
    void removefx() { fxLoop.cancel(); }

protected:
    /** Design units. */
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

/** A number in a round frame: points and deadwood. */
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

/** Names how a round or a game ended. It shrinks while it goes. */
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
