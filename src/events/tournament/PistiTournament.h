#pragma once
#include <array>
#include <string>
#include <vector>

#include "events/tournament/TournamentPanelS.h"

class WaitingPanelS;

/** The tournament panel of Pişti: a small, movable window with a list of values for each setting. */
class PistiTournament : public TournamentPanelS {
protected:
    void initialize() override;
    void resizeNow(double stageWidth, double stageHeight) override;
    bool writeWish(Packet& request) override;
    void showWaiting() override;

private:
    /** The settings that the player can choose, from top to bottom. */
    enum Wish { endPoint, gameSpeed, playerAmount, chat, wishCount };
    struct Entry {
        std::string text;
        int code;
    };

    void addFrame();
    void addButton(double fromRight, const Ref<class MButton>& button, std::function<void()> act);
    void addWish(Wish wish, const char* key, const std::vector<Entry>& entries, int first);

    Ref<Container> choice;
    std::array<Ref<PickerList>, wishCount> wishes;
    Ref<WaitingPanelS> waiting;
};
