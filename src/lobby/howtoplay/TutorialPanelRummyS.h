#pragma once
#include "lobby/howtoplay/HowToPlayPanel.h"
#include "model/Card.h"

/** Five pages that the player turns, with the game's own cards as examples. */
class TutorialPanelRummyS : public HowToPlayPanel {
public:
    TutorialPanelRummyS();

private:
    void fillPage() override;
    void openPage(int number);
    void addMeldExamples();
    void addPiles();
    void addScoring();

    /** An empty place in the page, under the text. */
    Ref<Container> addExamples(double height);

    int currentPage = 0;
    Ref<Control> returnButton, nextButton;
};
