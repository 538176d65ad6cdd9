#pragma once
#include <deque>

#include "ui/screens/MainScreen.h"

class EmailSignIn;
class MButton;
class MTextArea;

/**
 * The connection screen: the ways to sign in, or to reconnect, and what the session has to tell. The static
 * operations also work while there is no screen; the next one shows what was written.
 *
 * The landscape screens have the lines as passing notices instead of in the text area.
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

protected:
    void initialize() override;
    void onDispose() override;

private:
    enum class Buttons { loginWays, reconnect, none };

    static void triggerRefreshView();
    void buildParts();
    void addStatusLines();
    void addCards();
    void addLoginButtons();
    void addOptionsButton();
    template <class Kind>
    Ref<MButton> addWay(const engine::TextureRef& mark, void (BaglanmaEkraniS::*click)());
    Ref<MButton> addAppleWay();

    void resizeNow();
    void layOutLandscape();
    void layOutUpright();
    void writeTexts();
    /** The login ways that there are, in the order of the landscape screens. */
    std::vector<Ref<MButton>> loginWays() const;
    void refreshView();
    /** The next screen, or this one when it is built anew, starts with what is shown now. */
    void keepLines();

    /** Whatever else ran, the player has just chosen anew. */
    void forgetEarlierChoice();
    void facebookLoginButton_click();
    void emailLoginButton_click();
    void guestLoginButton_click();
    void appleLoginButton_click();
    void optionsButton_clicked();

    static inline Buttons buttonState = Buttons::loginWays;
    static inline std::deque<std::string> textLinesToAdd;
    static inline bool textLinesCleanAll = false;
    static inline Ref<BaglanmaEkraniS> INSTANCE;

    /** Pixels a design unit when it was built. */
    double builtScale = 1;
    Ref<MTextArea> textContainer;
    Ref<Image> bottomBar;
    /** A hand of cards over the upright screens' buttons, while the lines leave room for it. */
    Ref<Container> cards;
    Ref<MButton> facebookLoginButton, emailLoginButton, guestLoginButton, appleLoginButton;
    Ref<MButton> reconnectButton, optionsButton;
    Ref<EmailSignIn> emailSignIn;
};
