#include "ui/dialogs/WaitingPanelS.h"

#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/dialogs/DialogBox.h"
#include "ui/screens/PistiSurfaces.h"

namespace {
constexpr Size landscapeSize{600, 360};
constexpr double messageWidth = 310 - 10, messagePadding = 5;
struct Form {
    double dotSide, dotStep, belowDots, leading;
};
constexpr Form landscapeForm{18, 30, 7, 8}, pistiForm{10, 20, 10, 6};
constexpr double closeMargin = 3, landscapeClose = 50, pistiClose = 30;
constexpr int longestWait = 180;

const Form& form() { return Start::isHorizontalNewUI ? landscapeForm : pistiForm; }

std::string withoutEmptyLines(const std::string& text) {
    std::string lines;
    for (const char letter : text)
        if (letter != '\n' || (!lines.empty() && lines.back() != '\n')) lines += letter;
    if (lines.ends_with('\n')) lines.pop_back();
    return lines;
}

}  // namespace

WaitingPanelS::WaitingPanelS(bool needBackground, bool needExitButton, std::string textToWrite)
    : needBackground(needBackground), needExitButton(needExitButton), textToWrite(std::move(textToWrite)) {}

void WaitingPanelS::initialize() {
    if (needBackground) addGround();
    addDots();
    messageLabel = add(DialogBox::makeText(messageWidth, 16, form().leading));
    messageLabel->setPaddings({.top = messagePadding, .bottom = messagePadding});
    setTextToWrite(textToWrite);
    if (needExitButton) addCloseButton();
}

void WaitingPanelS::addGround() {
    if (Start::isHorizontalNewUI) {
        resizeTo(landscapeSize);
        ground = add(make<Image>(getTex(Assets::popup)));
        DialogBox::addRibbon(*this, width(), Assets::dialogWaits);
    } else {
        ground = add(makePaper());
    }
    ground->resizeTo({width(), height()});
}

void WaitingPanelS::addDots() {
    dotsRow = add(make<Container>());
    for (std::size_t dot = 0; dot < dots.size(); ++dot)
        dots[dot] = addPicture(*dotsRow, Assets::waitingDot,
                               {double(dot) * form().dotStep, 0, form().dotSide, form().dotSide});
}

void WaitingPanelS::addCloseButton() {
    const double size = Start::isHorizontalNewUI ? landscapeClose : pistiClose;
    closeButton = add(make<MButtonClose>(size, size));
    closeButton->setName("close waiting");
    // The button only hides the panel. The action for which the player waits continues.
    closeButton->on(Event::triggered, this, [this] { setVisible(false); });
}

void WaitingPanelS::resizeNow(double width, double height) {
    resizeTo({width, height});
    if (ground) ground->resizeTo({width, height});
    if (closeButton) closeButton->moveTo({width - closeButton->width() - closeMargin, closeMargin});
    if (!messageLabel) return;
    messageLabel->setWidth(width);
    centreMessage();
}

void WaitingPanelS::startAnimationsNow() {
    counting.cancel();
    counting = every(
        this, 1, [this] { showNextDots(); }, longestWait);
    showNextDots();
}

void WaitingPanelS::setTextToWrite(const std::string& text) {
    textToWrite = text;
    if (!messageLabel) return;
    MStaticPlumo::setTextToLabel(messageLabel, withoutEmptyLines(textToWrite));
    centreMessage();
}

void WaitingPanelS::showNextDots() {
    litDots = litDots % dots.size() + 1;
    for (std::size_t dot = 0; dot < dots.size(); ++dot)
        dots[dot]->setTexture(getTex(dot < litDots ? Assets::waitingDotLit : Assets::waitingDot));
}

void WaitingPanelS::centreMessage() {
    const double below = dotsRow->height() + form().belowDots;
    const double top = std::round((height() - below - messageLabel->height()) / 2);
    dotsRow->moveTo({std::round((width() - dotsRow->width()) / 2), top});
    messageLabel->setY(top + below);
}
