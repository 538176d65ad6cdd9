#pragma once
#include <string>

/** What was agreed when a table was opened; the saloon shows it, too. */
struct TableSettings {
    int saloonID = -1;
    int tableID = -1;
    int hostSeatID = -1;
    std::string tableNamee;
    /** 2 or 4. */
    int playerAmount = -1;
    int howManyPlayersNeededToStart = 4;
    /** Team play: seats 0 and 2 against 1 and 3. */
    bool esliMi = true;
    /** Seconds for one move. */
    int gameSpeed = 20;
    /** The target score as it is shown; the server has codes for it, see setEndPoint. */
    int endPoint = 101;
    int pointGame = 1;
    /** 0 off, 1 on, 2 on until the game starts. */
    int openChatGame = 1;
    int goldAmount = 100;
    int potAmount = 100;
    bool isPotTable = false;
    int requiresWin = 0, requiresPoint = 0;
    int tournamentIndex = -1;
    bool isQuickGame = false;
    bool isQuickGameCreatedOnlyWithInitialAutoStart = false;

    // Okey
    /** 0 is a game without the indicator's bonus. */
    int gostergeli = 1;

    // 101
    /** Whether what may be added to melds is marked, and whether each opening raises the threshold. */
    bool withHelp = true, incremental = false;
    int targetTurnAmount = 1;

    // Rummy 500
    bool jokerEnabled = true;

    // Gin
    /** 1 gin and knock, 2 gin only, 3 the third mode. */
    int gameMode = 1;
    /** The highest deadwood to knock with. */
    int knockValue = 10;

    /** All that the settings packet of our table changes. */
    void setNewSettings(int chatMode, int endCode, int speed, int indicatorOption, bool teamPlay);
    void setEndPoint(int endCode);
    int getServerEndPoint() const;
    /** How many moves a player may let time out. */
    int getBeingAFKlimitFromGameSpeed() const;
    bool isTeamGame() const { return playerAmount != 2; }
    bool isPointGame() const { return pointGame == 1; }
    std::string getChatOnOffText() const;
    std::string getOyuncuSayisiText() const;
    std::string getGameSpeedText() const;
    /** Gin's modes by number; one that doesn't exist reads as the nearest. */
    static std::string getGameModeText(int mode);
};
