#pragma once
#include "signin/SignInView.h"
#include "ui/screens/PistiSurfaces.h"

/** The ways in stand below each other, and what the session tells above them. */
class PistiSignIn : public SignInView {
public:
    using SignInView::SignInView;
    void resizeNow() override;
    void linesChanged() override;

protected:
    void initialize() override;
    void dressAppleWay(MButton& button) override;

private:
    Ref<NavyBar> bottomBar;
    /** A hand of cards over the buttons, while the lines leave room for it. */
    Ref<Container> cards;
};
