#pragma once
#include <memory>
#include <string>

class Player;

/**
 * The lines that a table's chat shows besides the players' words: who came, left or missed a move, and the
 * coloured name before each message. They are markup for the chat's labels. An empty text means: no line.
 */
class TableChatStringManager {
public:
    /** How a player left, as the server tells it. */
    enum ExitReason { kicked = 1, disconnected = 2, removedFromGame = 3, left = 9999 };

    /** What players typed, without anything that could be markup. */
    static std::string stringiVer(const std::string& text);

    static std::string getOurPlayerSittedToTableString();
    static std::string getPlayerSittedToTableString(int seat);
    /** The player lost the connection and may come back. */
    static std::string playerExitStatusNotConfirmed(int seat);
    /** To be asked before the seat is emptied. */
    static std::string getPlayerExitedFromTableString(int seat, int reason);
    static std::string getTableHostChangedString();
    static std::string getTableGameIsEndingString();
    /** To be asked before the table takes the new settings. */
    static std::string getSettingsChangingString(int chatMode, int endCode, int speed, int indicatorOption,
                                                 bool teamPlay);
    /** To be asked before the table takes the new status. */
    static std::string gameStartStatusInformationComing(int status);
    /** Pişti: a card; the others: a turn. Both with the moves that may still be missed. */
    static std::string gameMissingPlayingACardString(int movesLeft, int seat);
    static std::string gameMissingPlayingTurnString(int movesLeft, int seat);

    static std::string addNameToReceivedMessage(int seat, const std::string& message);
    static std::string addNameToReceivedMessageWithPlayer(const std::shared_ptr<Player>& player,
                                                          const std::string& message);
};
