#pragma once
#include <memory>
#include <string>
#include <vector>

#include "facades/Vocabulary.h"
#include "social/chat/SohbetEkrani.h"

class PrivateChatPanelS;

/**
 * Manages the private chats. Each one has a window of its own. When a player without a window writes to us,
 * the client asks the server for the player's details and then makes the window. During a game the window
 * stays minimised. Only a few windows may be open for players who aren't our friends. Messages from more
 * players wait until one of these windows is closed.
 */
class PrivateChatManager {
public:
    /** Shows the window for the chat with this player in front. The window is made if there is none yet. */
    void openPrivateChatWith(const std::shared_ptr<Player>& player);
    void removePrivateChatWith(const std::string& account);
    Ref<PrivateChatPanelS> findChatPanelWithFID(const std::string& account) const;
    /** Minimises all windows after the connection was lost. The windows keep their messages. */
    void minimizeAllChatPanels();
    /** Marks the messages in the visible windows as read, because the side panel no longer covers them. */
    void sidePanelClosed();
    /** Removes all windows and messages when another account signs in. */
    void forgetEverything();

    // These functions are called when a packet from the server has been read.
    void mesajGeldi(const std::string& sender, const std::string& receiver, const std::string& text,
                    int code);
    void playerInfoArrived(const std::string& account, const std::string& name, bool isVerified, int picture,
                           int pictureIndex, const std::string& socialId);
    /** The result of a request to begin or end a friendship. `result` is one of the
     * `friendError...` values in ArkadasListesi. */
    void friendErrorArrived(int result, const std::string& account);

private:
    Ref<PrivateChatPanelS> addWindow(const std::shared_ptr<Player>& player);
    bool mayHaveWindow(const std::string& account) const;
    /** Asks the server for the details of the player who has waited longest for a window, because
     * there may be room for one now. */
    void askForWhoWaits();
    void showWaitingLines(const Ref<PrivateChatPanelS>& window, const std::string& account);

    /** In the order in which the windows were made. */
    std::vector<Ref<PrivateChatPanelS>> chatPanels;
    /** Messages that can't be shown yet, because the sender's details haven't arrived or there
     * are too many windows already. */
    std::vector<SohbetBekleyenMesaj> bekleyenMesajlar;
};
