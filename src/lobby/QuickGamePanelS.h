#pragma once
#include "ui/dialogs/FieldDialog.h"

class Packet;

/**
 * The panel for quick games. The player chooses the kind of game and then waits for other players, in this
 * panel or in the lobby. The choices and the look are defined by LandscapeQuickGame and PistiQuickGame.
 */
class QuickGamePanelS : public FieldDialog {
public:
    WhenGameBegins whenGameBegins() const override { return hides; }

    /** Starts a search with the player's choices. Does nothing while a search is running or shortly
     * after the last one was started. */
    void createButton_click();

protected:
    QuickGamePanelS(bool minimizeWhenClickedSearch, bool actAsFirstGamePanel)
        : actAsFirstGamePanel(actAsFirstGamePanel), minimizeWhenClickedSearch(minimizeWhenClickedSearch) {}

    /** Writes the player's choices into the request. Returns false if no search is possible; the
     * player has then been informed. */
    virtual bool writeWish(Packet& request) = 0;
    /** Replaces the form with the display of the running search. */
    virtual void showWaiting() = 0;

    void minimizeButton_clicked() { setVisible(false); }
    void ekraniKapat();

    const bool actAsFirstGamePanel;

private:
    const bool minimizeWhenClickedSearch;
    bool isSearching = false;

    static inline double lastRequestTime = 0;
};
