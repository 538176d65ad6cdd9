#pragma once
#include "signin/SignInView.h"
#include "ui/screens/PistiSurfaces.h"

/** Shows the ways to sign in as a column of buttons, and the messages of the session above them. */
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
    /** A picture of playing cards above the buttons. It is hidden when the messages need its space. */
    Ref<Container> cards;
};
