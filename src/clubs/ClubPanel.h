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

    // These functions do nothing if `club` isn't the club that this window shows.
    void refreshInfoData(const std::shared_ptr<ClubData>& club);
    void refreshMembersData(const std::shared_ptr<ClubData>& club);
    void refreshMessagesData(const std::shared_ptr<ClubData>& club);
    /** Must be called when our club or our applications have changed. Checks again whether we may join
     * this club. */
    void refreshJoinButton();
    void refreshClubPanelNotificationCount();
    /** The player leaves the chat. All messages are marked as read, and a text that isn't sent is kept. */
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
