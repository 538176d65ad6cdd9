#pragma once
#include <memory>

#include "facades/Vocabulary.h"
#include "signin/AccountQuestion.h"

class EntryBox;
class MButton;
class WaitingPanelS;

/**
 * Signing in with an e-mail address: the form for the address, and over it the panel for the password.
 * Whether the session gets them depends on what the game server says about the account.
 */
class EmailSignIn : public Control {
public:
    void open();
    /** Takes back what was asked, and the sign-in that may have followed from it. */
    void close();
    /** Mails a new password to the address whose password is asked for. */
    void requestPasswordResetFromServer();
    /** The session has given up: there is nothing to wait for any more. */
    void loginEnded();

    /** Also takes the texts anew. */
    void resizeNow(Size size);

protected:
    void initialize() override;
    void onDispose() override;

private:
    using Answer = std::optional<AccountQuestion::Answer>;

    Ref<MButton> addButton(EntryBox& box, const Ref<MButton>& button, void (EmailSignIn::*click)());
    void placePasswordPanel();
    /** The boxes' room: all of it, or upright a paper on the felt. */
    Size boxSize() const;
    void showWaiting();
    void inputEnteringOkayButton_clicked();
    void passwordEnteringOkayButton_clicked();
    void passwordPanelCloseClick();
    void passwordForgetButton_clicked();

    /** False so soon after another question. */
    bool mayAskAfter(double pauseMillis);
    void startCheck(AccountQuestion::Question question, void (EmailSignIn::*answered)(const Answer&));
    void stopCheck();
    void addressChecked(const Answer& answer);
    void passwordChecked(const Answer& answer);
    void signIn(const std::string& address, const std::string& password);

    /** Upright, it covers the other ways to sign in. */
    Ref<Control> felt;
    Ref<EntryBox> contentHolderForInputEntering, contentHolderPasswordEntering;
    Ref<MButton> inputEnteringCancelButton, passwordForgetButton, passwordPanelClose;
    Ref<WaitingPanelS> waitPanel;
    /** On the form's ribbon; the waiting sign has a mark there. */
    Ref<Label> title;

    std::string emailToCheck, passwordToCheck;
    double lastEmailCheckRequest = 0;
    bool isSigningIn = false;
    /** A new password is on its way whatever else the player tries meanwhile. */
    std::unique_ptr<AccountQuestion> check, passwordReset;
};
