#pragma once
#include "facades/Vocabulary.h"

class BaglanmaEkraniS;
class EmailSignIn;
class MButton;
class MTextArea;

/**
 * One of the two layouts of the connection screen: LandscapeSignIn or PistiSignIn. BaglanmaEkraniS decides
 * what the buttons do.
 */
class SignInView : public Control {
public:
    explicit SignInView(BaglanmaEkraniS& screen) : screen(screen) {}

    /** Adapts the layout to the current size of the stage. */
    virtual void resizeNow() = 0;
    void showButtons(bool areWays, bool isReconnect);
    /** Called after the messages on the screen have changed. */
    virtual void linesChanged() {}

    const Ref<MTextArea>& lines() const { return textContainer; }
    const Ref<EmailSignIn>& email() const { return emailSignIn; }

protected:
    using Click = void (BaglanmaEkraniS::*)();

    void addLines();
    void addWays(Size size);
    void addEmailForm();
    void writeTexts();
    /** Whether this device offers the way to sign in that belongs to this button. */
    bool isOffered(const Ref<MButton>& way) const;
    virtual void dressWay(MButton&) {}
    virtual void dressAppleWay(MButton& button) = 0;

    BaglanmaEkraniS& screen;
    Ref<MTextArea> textContainer;
    Ref<MButton> facebookLoginButton, emailLoginButton, guestLoginButton, reconnectButton;
    /** Null on devices that don't offer Sign in with Apple. */
    Ref<MButton> appleLoginButton;
    Ref<EmailSignIn> emailSignIn;

private:
    Ref<MButton> addWay(const Ref<MButton>& button, const engine::TextureRef& mark, Click click);
};
