#pragma once
#include "clubs/ClubWindow.h"

class ButtonNotificationRound;
class ClubChatPanel;
class ClubInfoPanel;

/** The window of one club. For our own club it has two tabs: the chat, and the facts with the members. For
 * other clubs it shows only the facts and the members. */
class ClubPanel : public ClubWindow {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }
    void makeWay() override;
    bool isAboutOurClub() const override { return isOurs; }

    explicit ClubPanel(std::shared_ptr<ClubData> club, bool openInfoSection = false);

    const std::shared_ptr<ClubData> currentClubData;

    // The next three functions update one part of the window. They do nothing if `club` isn't the club that
    // this window shows.
    void refreshInfoData(const std::shared_ptr<ClubData>& club);
    void refreshMembersData(const std::shared_ptr<ClubData>& club);
    void refreshMessagesData(const std::shared_ptr<ClubData>& club);
    /** Must be called when our club or our applications have changed. Checks again whether we may join
     * this club. */
    void refreshJoinButton();
    void refreshClubPanelNotificationCount();
    /** Must be called when the player leaves the chat. Marks all messages as read, and keeps a text that the
     * player hasn't sent yet. */
    void leaveChat();

protected:
    void initialize() override;

private:
    struct Tab {
        Ref<MButton> button;
        Ref<Control> content;
    };
    Tab addTab(double left, const char* textKey, const engine::TextureRef& icon, const Ref<Control>& content);
    void makePanelVisible(const Tab& tab);
    bool isShown(const std::shared_ptr<ClubData>& club) const {
        return club->clubID == currentClubData->clubID;
    }

    /** Whether this window is about our own club. The value stays true when we leave the club, because the
     * window must then be found and closed. */
    bool isOurs;
    const bool openInfoSectionAtInit;
    Ref<ClubChatPanel> chatPanel;
    Ref<ClubInfoPanel> infoPanel;
    Tab chatTab, infoTab;
    Ref<ButtonNotificationRound> tabCounter;
};
