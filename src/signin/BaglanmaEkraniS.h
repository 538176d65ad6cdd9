#pragma once
#include <deque>

#include "ui/screens/MainScreen.h"

class SignInView;

/**
 * The connection screen. It offers the ways to sign in or to reconnect, and shows messages of the session.
 * The static functions also work while there is no screen; the next screen shows their messages.
 *
 * Landscape games show each message as a short notice, Pişti lists them in a text area. A SignInView
 * contains the layout.
 */
class BaglanmaEkraniS : public MainScreen {
public:
    static void addNewLine(const std::string& text);
    static void clearAllLines();
    /** Shows the ways to sign in if none is saved. If one is saved, the client signs in by itself. The button
     * to reconnect then appears only after the connection was lost or a sign-in failed. */
    static void updateStateDependentButtons();
    /** Shows the buttons again, after a login has failed or the connection has ended. */
    static void yenidenBaglanButonunuGoster();

    void requestPasswordResetFromServer();

    // The handlers of the buttons on this screen
    void facebookLoginButton_click();
    void emailLoginButton_click();
    void guestLoginButton_click();
    void appleLoginButton_click();
    void optionsButton_clicked();

protected:
    void initialize() override;
    void onDispose() override;

private:
    enum class Buttons { loginWays, reconnect, none };

    static void triggerRefreshView();
    void resizeNow();
    void refreshView();
    /** Keeps the lines of this screen, so that the next connection screen shows them again. */
    void keepLines();
    /** Clears the messages and closes the e-mail form, because the player has just chosen a way to sign
     * in. */
    void forgetEarlierChoice();

    static inline Buttons buttonState = Buttons::loginWays;
    static inline std::deque<std::string> textLinesToAdd;
    static inline bool textLinesCleanAll = false;
    static inline Ref<BaglanmaEkraniS> INSTANCE;

    Ref<SignInView> view;
};
