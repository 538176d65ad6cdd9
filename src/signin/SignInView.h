#pragma once
#include "facades/Vocabulary.h"

class BaglanmaEkraniS;
class EmailSignIn;
class MButton;
class MTextArea;

/** One look of the connection screen: LandscapeSignIn or PistiSignIn. The screen itself decides what happens.
 */
class SignInView : public Control {
public:
    explicit SignInView(BaglanmaEkraniS& screen) : screen(screen) {}

    /** For the stage of the moment. */
    virtual void resizeNow() = 0;
    void showButtons(bool areWays, bool isReconnect);
    /** The lines have changed. */
    virtual void linesChanged() {}

    const Ref<MTextArea>& lines() const { return textContainer; }
    const Ref<EmailSignIn>& email() const { return emailSignIn; }

protected:
    using Click = void (BaglanmaEkraniS::*)();

    void addLines();
    void addWays(Size size);
    void addEmailForm();
    void writeTexts();
    /** Whether the player can sign in by that button here. */
    bool isOffered(const Ref<MButton>& way) const;
    virtual void dressWay(MButton&) {}
    virtual void dressAppleWay(MButton& button) = 0;

    BaglanmaEkraniS& screen;
    Ref<MTextArea> textContainer;
    Ref<MButton> facebookLoginButton, emailLoginButton, guestLoginButton, reconnectButton;
    /** On the devices that have it. */
    Ref<MButton> appleLoginButton;
    Ref<EmailSignIn> emailSignIn;

private:
    Ref<MButton> addWay(const Ref<MButton>& button, const engine::TextureRef& mark, Click click);
};
