#pragma once
#include <deque>

#include "ui/MainScreen.h"

class MButton;

/**
 * The connection screen: the ways to sign in, or to reconnect, and what the session has to tell. The static
 * operations also work while there is no screen; the next one shows what was written.
 */
class BaglanmaEkraniS : public MainScreen {
public:
    static void addNewLine(const std::string& text);
    static void clearAllLines();
    /** Login ways while none is saved; after a drop the way back; none while a saved way runs. */
    static void updateStateDependentButtons();
    static void yenidenBaglanButonunuGoster() { updateStateDependentButtons(); }
    static const std::deque<std::string>& lines() { return textLinesToAdd; }

protected:
    void initialize() override;
    void onDispose() override;

private:
    enum class Buttons { loginWays, reconnect, none };

    static void triggerRefreshView();
    void resizeNow();
    void refreshView();
    void facebookLoginButton_click();
    void guestLoginButton_click();
    void emailLoginButton_click();
    void inputEnteringOkayButton_clicked();

    static inline Buttons buttonState = Buttons::loginWays;
    static inline std::deque<std::string> textLinesToAdd;
    static inline Ref<BaglanmaEkraniS> INSTANCE;

    Ref<Label> status;
    Ref<MButton> facebookLoginButton, emailLoginButton, guestLoginButton, okayButton;
    Ref<TextInput> addressInput, passwordInput;
    bool isEnteringEmail = false;
};
