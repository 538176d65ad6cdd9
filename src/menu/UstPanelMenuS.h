#pragma once
#include "menu/SidePageWithRows.h"
#include "menu/UstPanelS.h"

class LanguageOptionsSlotS;
class MButtonIcon;
class OptionsSlot;
class SoundOptionsSlotS;

/**
 * The first page of the side panel: in Pişti a menu that leads to everything else, in the landscape screens
 * the general options. Which rows it offers depends on the login and on what the server allows.
 */
class UstPanelMenuS : public SidePageWithRows {
public:
    explicit UstPanelMenuS(UstPanelS& panel) : panel(panel) {}

    /** Offers what is possible now. Who isn't signed in gets back to this page. */
    void addRequiredButtons();
    /** Table chat, invitations or hints were switched. */
    void refreshStates() override;
    void updateCardButton();
    /** The whole application changes to the other language. */
    void iconButtonLanguage_clicked();

    // Rows of a Pişti page, without a text.
    static double getIconButtonHeight();
    static Ref<MButtonIcon> getMenuButton(const Ref<Node>& icon, double iconHeightFactor = 1);
    static Ref<MButtonIcon> getBackButton();
    static Ref<MButtonIcon> getFriendsButton();
    static Ref<MButtonIcon> getRequestsButton();
    static Ref<MButtonIcon> getBlockedPlayersButton();
    static Ref<MButtonIcon> getStoreButton();
    static Ref<MButtonIcon> getSoundOptionsButton();
    static Ref<MButtonIcon> getOptionsButton();

protected:
    void initialize() override;
    void setTexts() override;

private:
    using Condition = std::function<bool()>;
    using Action = std::function<void()>;

    /** Rows stay for the whole run, and are shown while they are of use. */
    struct Row {
        Ref<Control> control;
        Condition isOffered;
        Action setText;
    };

    void addIconRows();
    Ref<MButtonIcon> addIconRow(const Ref<MButtonIcon>& button, const char* text, Condition isOffered,
                                Action action);
    void addPageRow(const Ref<MButtonIcon>& button, const char* text, UstPanelS::Page page);
    void addOptionRows();
    Ref<SoundOptionsSlotS> addSwitchRow(const char* text, Condition isOffered,
                                        std::function<void(bool)> action);
    void openStore();
    void toggleCardType();

    UstPanelS& panel;
    std::vector<Row> rows;
    // Pişti
    Ref<MButtonIcon> iconButtonCards, iconButtonLanguage;
    Ref<Image> cardsIcon, flag;
    // Landscape
    Ref<LanguageOptionsSlotS> languageOptionsSlot;
    Ref<SoundOptionsSlotS> tableChatOptionsSlot, gameInvitationOptionsSlot, gameHintsSlot;
};
