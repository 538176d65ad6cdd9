#pragma once
#include "ui/FittedText.h"
#include "ui/buttons/MButton.h"

/**
 * The big buttons with moving pictures in the landscape lobby, and the flat quick-game button in Pişti.
 * The button shows how many players are searching or online, and a turning wheel during our search.
 */
class MButtonQuickGame : public MButton {
public:
    /** The buttons for clubs and leagues use `privateGame`. */
    enum class Variant { quickGame, saloons, tournament, watchAds, privateGame };

    /** The width and the height are in design units. */
    MButtonQuickGame(double width, double height, Variant variant = Variant::quickGame);

    /** Shows how many players are searching for a game. If there are none, no number is shown. */
    void showQuickGameSearchersAmount(int amount);
    /** Shows how many players are online. In 101, this function does nothing, because the lobby shows the
     * number above the buttons. */
    void showOnlinePlayersAmount(int amount);
    /** Shows a short text in the place where the number of players is usually shown. */
    void setLabelSearchers(const std::string& text, bool visible = true);

    // These functions show and hide the turning wheel of a running search.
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
    /** The frame of the moving picture that is shown next. */
    std::size_t animation = 0;
    Ref<Image> movingPicture;

    Ref<Container> contentHolderSpinner, contentHolderAmount;
    Ref<Image> spinner;
    Running spinning;
    /** The strip behind the number of players in Okey, Gin Rummy and Rummy 500. It is null in 101 and Pişti,
     * where the number is in a box. */
    Ref<Image> bottomLayer;
    FittedText countText;
    std::string labelSearchersText = " ";
    bool contentHolderAmountVisibility = false;
};
