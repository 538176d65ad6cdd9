#pragma once
#include <deque>

#include "ui/screens/MainScreen.h"

class SignInView;

/**
 * The connection screen: the ways to sign in, or to reconnect, and what the session has to tell. The static
 * operations also work while there is no screen; the next one shows what was written.
 *
 * The landscape screens have the lines as passing notices instead of in the text area. What the screen looks
 * like is a SignInView.
 */
class BaglanmaEkraniS : public MainScreen {
public:
    static void addNewLine(const std::string& text);
    static void clearAllLines();
    /** Login ways while none is saved; after a drop the way back; none while a saved way runs. */
    static void updateStateDependentButtons();
    /** The login or the connection has ended, and the player is to decide what comes next. */
    static void yenidenBaglanButonunuGoster();

    void requestPasswordResetFromServer();

    // What the buttons do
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
    /** The next screen starts with what is shown now. */
    void keepLines();
    /** Whatever else ran, the player has just chosen anew. */
    void forgetEarlierChoice();

    static inline Buttons buttonState = Buttons::loginWays;
    static inline std::deque<std::string> textLinesToAdd;
    static inline bool textLinesCleanAll = false;
    static inline Ref<BaglanmaEkraniS> INSTANCE;

    Ref<SignInView> view;
};
