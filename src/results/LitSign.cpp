#include "results/LitSign.h"

#include "ui/DesignUnits.h"

namespace {

constexpr double lightFrame = 1.0 / 24;

// Design units
constexpr Size bubbleSize{58, 58};
constexpr double bubbleLight = 174, headerLight = 350, scoreMiddle = 27;
const FittedText::Look scoreLook{.sizes = {22, 14}};

constexpr double goneScale = 0.25;

}  // namespace

LitSign::LitSign(Size size, double lightSize) : lightSize(lightSize) {
    resizeTo(size);
    alignPivot();
    setTouchable(false);
}

void LitSign::initialize() { fxLayer = add(make<Container>()); }

void LitSign::appearNow(double seconds) {
    fade.cancel();
    setAlpha(0);
    fade = tween(this, seconds).alpha(1).ease(Ease::out);
}

void LitSign::flyTo(Point middle, double seconds) { tween(this, seconds).moveTo(middle).ease(Ease::out); }

void LitSign::disappearNow(double seconds) {
    fade.cancel();
    fade = tween(this, seconds).alpha(0).ease(Ease::out);
}

void LitSign::startFx() {
    if (fxLoop.isRunning() || Assets::animfx.empty()) return;
    fxLoop = every(this, lightFrame, [this] { animateFx(); });
}

void LitSign::animateFx() {
    const engine::TextureRef picture = getTex(Assets::animfx[currentFxId]);
    currentFxId = (currentFxId + 1) % Assets::animfx.size();
    if (light) return light->setTexture(picture);
    light = fxLayer->add(make<Image>(picture));
    placed(light, around({ownWidth() / 2, ownHeight() / 2}, {lightSize, lightSize}));
}

GameEndingPanelGinScoreGroup::GameEndingPanelGinScoreGroup(int score)
    : LitSign(bubbleSize, bubbleLight), score(score) {}

void GameEndingPanelGinScoreGroup::initialize() {
    LitSign::initialize();
    addPicture(*this, Assets::roundVer, {0, 0, bubbleSize.width, bubbleSize.height});
    scoreLabel = FittedText(*this, {0, scoreMiddle, bubbleSize.width}, scoreLook);
    show(score);
}

void GameEndingPanelGinScoreGroup::show(int value) {
    score = value;
    if (scoreLabel) scoreLabel.show(std::to_string(score));
}

const GameEndingPanelGinResultGroup::Kind GameEndingPanelGinResultGroup::undercut{Assets::UNDERCUT,
                                                                                  {327, 69}},
    GameEndingPanelGinResultGroup::gin{Assets::GIN, {119, 76}},
    GameEndingPanelGinResultGroup::bigGin{Assets::BIGGIN, {217, 68}},
    GameEndingPanelGinResultGroup::weWinTR{Assets::endingWinTR, {339, 67}},
    GameEndingPanelGinResultGroup::weWinEN{Assets::YOUWIN, {256, 67}},
    GameEndingPanelGinResultGroup::weLoseTR{Assets::endingLoseTR, {280, 67}},
    GameEndingPanelGinResultGroup::weLoseEN{Assets::YOULOSE, {291, 67}};

GameEndingPanelGinResultGroup::GameEndingPanelGinResultGroup(const Kind& kind)
    : LitSign(kind.size, headerLight), kind(kind) {}

void GameEndingPanelGinResultGroup::initialize() {
    LitSign::initialize();
    addPicture(*this, kind.picture, {0, 0, kind.size.width, kind.size.height});
}

void GameEndingPanelGinResultGroup::disappearNow(double seconds) {
    LitSign::disappearNow(seconds);
    tween(this, seconds).scale(goneScale).ease(Ease::out);
}
