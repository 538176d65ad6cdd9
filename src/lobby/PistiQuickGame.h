#pragma once
#include <array>

#include "lobby/QuickGamePanelS.h"

class MovablePaper;

/**
 * The panel for quick games in Pişti. Players choose the length and speed of the game, the number of
 * players and the chat. They can still use the lobby while the panel is open.
 */
class PistiQuickGame : public QuickGamePanelS {
public:
    PistiQuickGame(bool minimizeWhenClickedSearch, bool actAsFirstGamePanel);

protected:
    void initialize() override;
    void resizeNow(double stageWidth, double stageHeight) override;
    bool writeWish(Packet& request) override;
    void showWaiting() override;

private:
    enum Wish { endPoint, speed, players, chat, wishes };

    void addPicker(Wish wish);
    void addStripButton(const Ref<MButton>& button, double left, const char* name,
                        void (PistiQuickGame::*click)());

    Ref<MovablePaper> paper;
    Ref<Container> form;
    std::array<Ref<PickerList>, wishes> pickers;
};
