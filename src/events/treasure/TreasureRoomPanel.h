#pragma once
#include "events/RewardPanel.h"
#include "events/treasure/RunningChest.h"
#include "model/OfOneAccount.h"
#include "ui/FittedText.h"

/** Three chests. The player has one opened at a time, waits, and takes the gold out. It is built anew
 * whenever the server tells how we stand. */
class TreasureRoomPanel : public RewardPanel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    static inline RunningChest running;

    /** Whether a chest can be opened or started now. */
    static bool isThereActionWeCanMake();

protected:
    void initialize() override;
    void resizeNow(double stageWidth, double stageHeight) override;

private:
    void addTitle();
    void addChest(int number);
    /** Level 0 is none: the chest only waits for another one. */
    void addLock(double levelRequired, Point corner);
    void addPlates(int number, Point corner);
    void addWaiting(int number, Point corner);
    Ref<MButton> addChestButton(const char* text, int number, bool opens, Point corner);
    void refreshCountdown();
    void startOrOpenButton_clicked(int number, bool opens);

    Ref<MButton> closeButton;
    // Of the running chest
    FittedText timeLabel;
    Ref<Label> waitingText;
    Ref<MButton> openButton;
    Ref<Image> readyLight;

    static inline double lastStartClickMillis = 0;
    static inline bool lastClickedToButtonType = false;  // true: to open
    static inline const OfOneAccount chestAndPace{[] {
        running = {};
        lastStartClickMillis = 0;
        lastClickedToButtonType = false;
    }};
};
