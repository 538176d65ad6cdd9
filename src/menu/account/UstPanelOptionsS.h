#pragma once
#include "menu/SidePageWithRows.h"

class AccountRow;
class PistiPageHead;
class UstPanelS;

/** The account page. It shows the e-mail address and password for signing in, and the name
 * and picture that others see. */
class UstPanelOptionsS : public SidePageWithRows {
public:
    explicit UstPanelOptionsS(UstPanelS& panel) : panel(panel) {}
    /** Shows the current data of the account, and closes the dialogs for the e-mail address and the password.
     * This function is called, for example, after the server has accepted a change from these dialogs. */
    void refreshStates() override;

protected:
    void initialize() override;
    void setTexts() override;

private:
    void addRows();
    void changePassword();
    void linkSocialAccount();

    UstPanelS& panel;
    Ref<AccountRow> email, password, picture, name, socialAccount;
    // `head` and `deletion` exist in Pişti only.
    Ref<PistiPageHead> head;
    Ref<AccountRow> deletion;
};
