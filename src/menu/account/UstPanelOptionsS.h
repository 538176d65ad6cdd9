#pragma once
#include "menu/SidePageWithRows.h"

class AccountRow;
class PistiPageHead;
class UstPanelS;

/** Our account: how one signs in to it, and what others see of us. */
class UstPanelOptionsS : public SidePageWithRows {
public:
    explicit UstPanelOptionsS(UstPanelS& panel) : panel(panel) {}
    /** News about the account. What was asked for in the e-mail and password dialogs has been done by then.
     */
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
    // Pişti only
    Ref<PistiPageHead> head;
    Ref<AccountRow> deletion;
};
