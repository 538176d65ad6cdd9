#pragma once
#include "events/RewardPanel.h"
#include "events/treasure/RunningChest.h"
#include "model/OfOneAccount.h"
#include "ui/FittedText.h"

/** The room with three treasure chests. The player starts one of them, waits until its time is over, and gets
 * the gold. The panel is created anew whenever the server sends the state of the chests. */
class TreasureRoomPanel : public RewardPanel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    static inline RunningChest running;

    /** Whether the player can start a chest or open one now. */
    static bool isThereActionWeCanMake();

protected:
    void initialize() override;
    void resizeNow(double stageWidth, double stageHeight) override;

private:
    void addTitle();
    void addChest(int number);
    /** Adds a lock and the level that the chest needs. `levelRequired` is 0 if only another chest has to be
     * opened first. */
    void addLock(double levelRequired, Point corner);
    void addPlates(int number, Point corner);
    void addWaiting(int number, Point corner);
    Ref<MButton> addChestButton(const char* text, int number, bool opens, Point corner);
    void refreshCountdown();
    void startOrOpenButton_clicked(int number, bool opens);

    Ref<MButton> closeButton;
    // These controls belong to the chest that the player has started
    FittedText timeLabel;
    Ref<Label> waitingText;
    Ref<MButton> openButton;
    Ref<Image> readyLight;

    static inline double lastStartClickMillis = 0;
    /** Whether the last tap was on a button that opens a chest, and not on one that starts it. */
    static inline bool lastClickedToButtonType = false;
    static inline const OfOneAccount chestAndPace{[] {
        running = {};
        lastStartClickMillis = 0;
        lastClickedToButtonType = false;
    }};
};
