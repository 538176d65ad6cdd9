#include "signin/LandscapeSignIn.h"

#include "assets/Assets.h"
#include "signin/BaglanmaEkraniS.h"
#include "signin/EmailSignIn.h"
#include "ui/DesignArea.h"
#include "ui/MTextArea.h"
#include "ui/buttons/MButton.h"
#include "ui/screens/LoadingScreen.h"

namespace {

// Design units
constexpr Size waySize{320, 75};
constexpr double usualGap = 20, waysBottom = 67;
// Four buttons in a row need more space than the design area has. If the free space at each side of
// the design area is narrower than `tightMargin`, the row gets a smaller gap and a narrower guest button.
constexpr double tightGap = 10, tightGuestWidth = 300, tightMargin = 30;
constexpr double appleLabelShift = 15;
/** Moves the text of a button up. The lower edge of the button's picture shows the thickness of the button,
 * so the middle of its front is higher than the middle of the picture. */
constexpr double faceShift = -3;
constexpr Rectangle emailPlace{340, 180, 600, 360};
constexpr double iconSize = 78, iconTop = 40, iconRight = 40;
/** MButton enlarges this value to a text size of 22 design units. */
constexpr int wayText = 13;

}  // namespace

void LandscapeSignIn::initialize() {
    add(make<LoadingScreen>());
    addLines();
    textContainer->setVisible(false);
    addWays(waySize);
    optionsButton = add(make<MButton>(iconSize, iconSize));
    optionsButton->setName("options");
    optionsButton->setPictures(Assets::settings_up, Assets::settings_down);
    optionsButton->on(Event::triggered, &screen, &BaglanmaEkraniS::optionsButton_clicked);
    addEmailForm();
}

void LandscapeSignIn::dressWay(MButton& button) {
    button.setLabelFontSize(wayText);
    button.setLabelVerticalCenter(faceShift);
}

void LandscapeSignIn::dressAppleWay(MButton& button) {
    button.setLabelHorizontalCenter(appleLabelShift);
    button.setLabelColor(engine::black);
    button.setLabelShadowEnabled(false);
    button.setPictures(Assets::apple_up, Assets::apple_down);
}

void LandscapeSignIn::resizeNow() {
    const double margin = Start::paddingWidth;
    optionsButton->moveTo({designWidth - iconRight - iconSize + margin, iconTop});
    writeTexts();
    emailSignIn->moveTo(emailPlace.corner());
    emailSignIn->resizeNow(emailPlace.size());

    const bool isTight = appleLoginButton && margin < tightMargin;
    const double gap = isTight ? tightGap : usualGap;
    guestLoginButton->setNewSize(isTight ? tightGuestWidth : waySize.width, waySize.height);
    std::vector ways{emailLoginButton, facebookLoginButton, guestLoginButton, appleLoginButton};
    std::erase_if(ways, [this](const auto& way) { return !isOffered(way); });
    placeRow(ways, gap);
    placeRow({reconnectButton}, gap);
}

void LandscapeSignIn::placeRow(const std::vector<Ref<MButton>>& row, double gap) {
    double width = -gap;
    for (const auto& button : row) width += button->width() + gap;
    double left = std::round((designWidth - width) / 2);
    for (const auto& button : row) {
        button->moveTo({left, designHeight - waysBottom - button->height()});
        left += button->width() + gap;
    }
}
