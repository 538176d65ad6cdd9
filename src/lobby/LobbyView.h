#pragma once
#include "facades/Vocabulary.h"

/** What the lobby has to tell, whichever way it looks. */
struct LobbyNews {
    struct Search {
        bool isRunning = false;
        /** Everybody who is searching now. */
        int players = 0;
    };

    /** -1 before the server has told. */
    int playersOnline = -1;
    Search quickGame, tournament;
    bool isRewardDue = false;
    /** Until the server closes them. */
    bool hasClubs = true;
};

/** One look of the lobby: LobbyLandscape or LobbyPisti. The screen itself decides what happens. */
class LobbyView : public Control {
public:
    virtual void resizeNow(double stageWidth, double stageHeight) = 0;
    virtual void setTexts() = 0;
    virtual void show(const LobbyNews& news) = 0;

    // Packets 1 and 2; both give the number of players online, if it was told.
    virtual std::optional<int> saloonsArrived(ByteBuffer& body) = 0;
    virtual std::optional<int> saloonCountsArrived(ByteBuffer& body) = 0;

    // The two layers of the landscape lobby
    virtual void openLayerSaloons() {}
    virtual void openBigButtonsLayer() {}
};
