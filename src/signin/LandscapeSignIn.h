#pragma once
#include "signin/SignInView.h"

/**
 * Shows the ways to sign in as a row of buttons below the edition's picture. Messages of the session appear
 * as short notices; the text area is hidden and only stores them.
 */
class LandscapeSignIn : public SignInView {
public:
    using SignInView::SignInView;
    void resizeNow() override;

protected:
    void initialize() override;
    void dressWay(MButton& button) override;
    void dressAppleWay(MButton& button) override;

private:
    void placeRow(const std::vector<Ref<MButton>>& row, double gap);

    Ref<MButton> optionsButton;
};
