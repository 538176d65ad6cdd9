#pragma once
#include <array>

#include "ui/dialogs/FieldDialog.h"

class WaitingPanelS;

/** Looks for a game: the player says for how much gold, and then waits for others, here or in the lobby. */
class QuickGamePanelS : public FieldDialog {
public:
    QuickGamePanelS(bool minimizeWhenClickedSearch, bool actAsFirstGamePanel);

    /** Searches with what is chosen, or with the lowest stake; nothing so soon after another search. */
    void createButton_click();

protected:
    void initialize() override;
    void resizeNow(double stageWidth, double stageHeight) override;

private:
    static constexpr std::size_t tierCount = 4;
    /** What was chosen at the last search; nothing before the first of the run. */
    struct Memory {
        std::array<std::optional<bool>, tierCount> tiers;
        std::optional<bool> bots;
    };

    void addTiers();
    void addBots();
    void addButtons();
    void addWaiting();
    std::array<bool, tierCount> firstChoice() const;
    void tierTapped(std::size_t tier);
    void search(const std::array<bool, tierCount>& chosen);
    void showWaiting();
    void minimizeButton_clicked() { setVisible(false); }
    void ekraniKapat();

    const bool minimizeWhenClickedSearch, actAsFirstGamePanel, panelOpenedWithBotSelection;
    std::array<Ref<MButtonSwitch>, tierCount> tierSwitches;
    Ref<MButtonSwitch> switchBots;
    /** All that asks, and goes when the search begins. */
    std::vector<Ref<Node>> form;
    /** The waiting view. */
    Ref<Container> contentHolder2;
    Ref<WaitingPanelS> waiting;

    static inline Memory memory;
    static inline double lastRequestTime = 0;
};
