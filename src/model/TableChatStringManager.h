#pragma once
#include <memory>
#include <string>

class Player;

/**
 * Creates the chat lines that the client writes itself, for example when a player arrives, leaves or misses a
 * move. It also adds the coloured name before each message. The lines contain markup for the chat's labels.
 * An empty text means that no line is shown.
 */
class TableChatStringManager {
public:
    /** The server's codes for the way in which a player left the table. */
    enum ExitReason { kicked = 1, disconnected = 2, removedFromGame = 3, left = 9999 };

    /** Removes every "<" from a text that a player has typed, so that the text can't contain markup. */
    static std::string stringiVer(const std::string& text);

    static std::string getOurPlayerSittedToTableString();
    static std::string getPlayerSittedToTableString(int seat);
    /** Returns the line for a player who has lost the connection and may return. */
    static std::string playerExitStatusNotConfirmed(int seat);
    /** Call this before the seat is emptied, because the line contains the player's name. */
    static std::string getPlayerExitedFromTableString(int seat, int reason);
    static std::string getTableHostChangedString();
    static std::string getTableGameIsEndingString();
    /** Call this before the table takes the new settings. The line names the settings that change. */
    static std::string getSettingsChangingString(int chatMode, int endCode, int speed, int indicatorOption,
                                                 bool teamPlay);
    /** Call this before the table takes the new status. The line announces a new game or a
     * player who has become ready. */
    static std::string gameStartStatusInformationComing(int status);
    /** Returns the line for a player who hasn't played a card in time. `movesLeft` is how many more times
     * this may happen. Only Pişti uses this line. */
    static std::string gameMissingPlayingACardString(int movesLeft, int seat);
    /** Returns the line for a player who has missed a turn because the time ran out. `movesLeft` is how many
     * more times this may happen. Only the landscape games use this line. */
    static std::string gameMissingPlayingTurnString(int movesLeft, int seat);

    static std::string addNameToReceivedMessage(int seat, const std::string& message);
    static std::string addNameToReceivedMessageWithPlayer(const std::shared_ptr<Player>& player,
                                                          const std::string& message);
};
