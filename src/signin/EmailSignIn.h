#pragma once
#include <memory>

#include "facades/Vocabulary.h"
#include "signin/AccountQuestion.h"

class EntryBox;
class MButton;
class WaitingPanelS;

/**
 * Signs in with an e-mail address. A form asks for the address. Then a panel in front of the form asks for
 * the password. The client checks both with the game server before the session signs in.
 */
class EmailSignIn : public Control {
public:
    void open();
    /** Hides the form, and cancels a check or a login that is still running. */
    void close();
    /** Asks the server to mail a new password to the address that the player has entered. */
    void requestPasswordResetFromServer();
    /** Called when a login has failed or the connection has ended. Hides the waiting panel. */
    void loginEnded();

    /** Also writes the texts again, because the player may have changed the language. */
    void resizeNow(Size size);

protected:
    void initialize() override;
    void onDispose() override;

private:
    using Answer = std::optional<AccountQuestion::Answer>;

    Ref<MButton> addButton(EntryBox& box, const Ref<MButton>& button, void (EmailSignIn::*click)());
    void placePasswordPanel();
    /** The size of the box that asks for the address. In landscape games, the box fills the whole form. In
     * Pişti, its height is limited. */
    Size boxSize() const;
    void showWaiting();
    void inputEnteringOkayButton_clicked();
    void passwordEnteringOkayButton_clicked();
    void passwordPanelCloseClick();
    void passwordForgetButton_clicked();

    /** Returns false if the last question to the server was asked less than `pauseMillis` ago. */
    bool mayAskAfter(double pauseMillis);
    void startCheck(AccountQuestion::Question question, void (EmailSignIn::*answered)(const Answer&));
    void stopCheck();
    void addressChecked(const Answer& answer);
    void passwordChecked(const Answer& answer);
    void signIn(const std::string& address, const std::string& password);

    /** The green background in Pişti, which covers the other ways to sign in. Null in landscape games. */
    Ref<Control> felt;
    Ref<EntryBox> contentHolderForInputEntering, contentHolderPasswordEntering;
    Ref<MButton> inputEnteringCancelButton, passwordForgetButton, passwordPanelClose;
    Ref<WaitingPanelS> waitPanel;
    /** The title on the ribbon of the address form. Null in Pişti. */
    Ref<Label> title;

    std::string emailToCheck, passwordToCheck;
    double lastEmailCheckRequest = 0;
    bool isSigningIn = false;
    /** Two separate questions: the request for a new password continues while the player tries to sign in. */
    std::unique_ptr<AccountQuestion> check, passwordReset;
};
