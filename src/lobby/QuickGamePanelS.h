#pragma once
#include "ui/dialogs/FieldDialog.h"

class Packet;

/**
 * Looks for a game: the player says which one they want, and then waits for others, here or in the lobby.
 * What can be wished for, and how it looks, is up to the edition: LandscapeQuickGame or PistiQuickGame.
 */
class QuickGamePanelS : public FieldDialog {
public:
    WhenGameBegins whenGameBegins() const override { return hides; }

    /** Searches with what is chosen; nothing while a search runs, or so soon after another. */
    void createButton_click();

protected:
    QuickGamePanelS(bool minimizeWhenClickedSearch, bool actAsFirstGamePanel)
        : actAsFirstGamePanel(actAsFirstGamePanel), minimizeWhenClickedSearch(minimizeWhenClickedSearch) {}

    /** Writes down what is chosen; false when nothing is, which the player has been told. */
    virtual bool writeWish(Packet& request) = 0;
    /** The form makes room for the search. */
    virtual void showWaiting() = 0;

    void minimizeButton_clicked() { setVisible(false); }
    void ekraniKapat();

    const bool actAsFirstGamePanel;

private:
    const bool minimizeWhenClickedSearch;
    bool isSearching = false;

    static inline double lastRequestTime = 0;
};
