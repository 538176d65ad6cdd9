#pragma once
#include "ui/FittedText.h"
#include "ui/buttons/MButton.h"

/**
 * A way to play: the big picture buttons of the lobby, whose pictures move, and Pişti's flat quick-game
 * button. It tells how many players wait or are online, and turns a wheel while a search runs.
 */
class MButtonQuickGame : public MButton {
public:
    /** Clubs and leagues wear the picture of private games. */
    enum class Variant { quickGame, saloons, tournament, watchAds, privateGame };

    /** Design units. */
    MButtonQuickGame(double width, double height, Variant variant = Variant::quickGame);

    /** Players who are searching a game; nobody is no news. */
    void showQuickGameSearchersAmount(int amount);
    /** In the newer look only. */
    void showOnlinePlayersAmount(int amount);
    /** Any other short text in the place of the count. */
    void setLabelSearchers(const std::string& text, bool visible = true);

    // While a search runs
    void startAnimationsNow();
    void stopAnimationsNow();

protected:
    void initialize() override;
    void stateChanged() override;
    void myDraw() override;

private:
    void addMovingPicture();
    void showNextFrame();
    void addCountStrip();
    void addBoxes();
    Ref<Container> addBox(const Rectangle& place, const engine::TextureRef& ground, double alpha);
    void refreshCount();

    Variant variant;
    const std::vector<engine::TextureRef>* animArray = nullptr;
    /** The frame that comes next. */
    std::size_t animation = 0;
    Ref<Image> movingPicture;

    Ref<Container> contentHolderSpinner, contentHolderAmount;
    Ref<Image> spinner;
    Running spinning;
    /** The newer look writes into this strip, and not into a box. */
    Ref<Image> bottomLayer;
    FittedText countText;
    std::string labelSearchersText = " ";
    bool contentHolderAmountVisibility = false;
};
