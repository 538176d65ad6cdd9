#pragma once
#include "facades/Vocabulary.h"

/** The data that every view of the lobby shows. */
struct LobbyNews {
    struct Search {
        bool isRunning = false;
        /** The number of players who are searching for a game now. */
        int players = 0;
    };

    /** -1 until the server has sent the number. */
    int playersOnline = -1;
    Search quickGame, tournament;
    bool isRewardDue = false;
    /** False after the server has switched the clubs off. */
    bool hasClubs = true;
};

/**
 * The visible part of the lobby: LobbyLandscape or LobbyPisti. GirisEkraniS decides what happens after a tap.
 */
class LobbyView : public Control {
public:
    virtual void resizeNow(double stageWidth, double stageHeight) = 0;
    virtual void setTexts() = 0;
    virtual void show(const LobbyNews& news) = 0;

    // These functions read packets 1 and 2. They return the number of players
    // online, if the packet contains it.
    virtual std::optional<int> saloonsArrived(ByteBuffer& body) = 0;
    virtual std::optional<int> saloonCountsArrived(ByteBuffer& body) = 0;

    // These functions switch between the two layers of the landscape lobby: the lists of saloons and the big
    // buttons. In Pişti, the functions do nothing, because its lobby has only one layer.
    virtual void openLayerSaloons() {}
    virtual void openBigButtonsLayer() {}
};
