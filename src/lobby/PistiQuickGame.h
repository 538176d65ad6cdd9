#pragma once
#include <array>

#include "lobby/QuickGamePanelS.h"

class MovablePaper;

/** Players say how long and with whom they want to play; any of it may not matter. The lobby stays in use. */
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
