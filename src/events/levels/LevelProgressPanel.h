#pragma once
#include "events/RewardPanel.h"
#include "events/levels/LevelRewards.h"
#include "model/OfOneAccount.h"

enum class Usage;

/** The level road: a box a level with its reward, ticked as far as the player has come. After a game it also
 * leads to the next one, or to a reward that waits. */
class LevelProgressPanel : public RewardPanel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    explicit LevelProgressPanel(bool showPlayButton = false, bool showActionButtons = false)
        : showPlayButton(showPlayButton), showActionButtons(showActionButtons) {}

    /** Empty until the server has told them. */
    static inline LevelRewards rewards;
    /** Asks for the rewards, while they are missing. */
    static void requestDataRefresh();
    static void checkIfThereIsRewardsDataOpenNow(bool wasQuickGame);

protected:
    void initialize() override;

private:
    /** Where an action button leads to. */
    struct Action {
        bool (*isOffered)();
        const char* text;
        void (*open)();
        Usage usage;
    };
    static const Action actions[];
    static const Action* actionNow();
    static void ifThereIsRewardsDataOpenNow(bool showPlayButton, bool showActionButtons);

    void addRoad();
    void addBox(Container& road, int level);
    void addReward(Container& box, int level);
    void addMarker(Container& road, int level);
    void addButtons();
    void placeButtons();
    void playAgain();

    const bool showPlayButton, showActionButtons;
    Ref<MButton> playAgainButton, actionButton;

    static inline double lastDataRefreshRequestTime = 0;
    static inline const OfOneAccount pace{[] { lastDataRefreshRequestTime = 0; }};
};
