#pragma once
#include "lobby/howtoplay/HowToPlayPanel.h"
#include "model/Card.h"

/** Explains Rummy 500 on five pages, with cards as examples. */
class TutorialPanelRummyS : public HowToPlayPanel {
public:
    TutorialPanelRummyS();

private:
    void fillPage() override;
    void openPage(int number);
    void addMeldExamples();
    void addPiles();
    void addScoring();

    /** Adds an empty area below the text, for the example cards. */
    Ref<Container> addExamples(double height);

    int currentPage = 0;
    Ref<Control> returnButton, nextButton;
};
