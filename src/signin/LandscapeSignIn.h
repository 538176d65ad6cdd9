#pragma once
#include "signin/SignInView.h"

/** The ways in stand in a row below the edition's picture. What the session tells shows as passing notices;
 * the lines are only kept. */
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
