#include "ui/dialogs/WaitingPanelS.h"

#include "assets/Assets.h"
#include "facades/Start.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/dialogs/DialogBox.h"

namespace {
constexpr Size landscapeSize{600, 360};
constexpr double messageWidth = 310 - 10, messagePadding = 5;
constexpr double closeMargin = 2.5, landscapeClose = 50, olderClose = 30;
constexpr int mostDots = 5, longestWait = 180;
}  // namespace

WaitingPanelS::WaitingPanelS(bool needBackground, bool needExitButton, std::string textToWrite)
    : needBackground(needBackground), needExitButton(needExitButton), textToWrite(std::move(textToWrite)) {}

void WaitingPanelS::initialize() {
    if (needBackground) addGround();
    messageLabel = add(DialogBox::makeText(Start::sV(messageWidth), 16, 0));
    messageLabel->setPaddings({.top = Start::sV(messagePadding), .bottom = Start::sV(messagePadding)});
    if (needExitButton) addCloseButton();
}

void WaitingPanelS::addGround() {
    if (Start::isHorizontalNewUI) {
        resizeTo({Start::sV(landscapeSize.width), Start::sV(landscapeSize.height)});
        ground = add(make<Image>(getTex(Assets::popup)));
        DialogBox::addRibbon(*this, width(), Assets::dialogWaits);
    } else {
        ground = add(MStaticPlumo::getFlatImage(Assets::bg_white));
    }
    ground->resizeTo({width(), height()});
}

void WaitingPanelS::addCloseButton() {
    const double size = Start::isHorizontalNewUI ? landscapeClose : olderClose;
    closeButton = add(make<MButtonClose>(size, size));
    closeButton->setName("close waiting");
    // What is waited for goes on.
    closeButton->on(Event::triggered, this, [this] { setVisible(false); });
}

void WaitingPanelS::resizeNow(double width, double height) {
    resizeTo({width, height});
    if (ground) ground->resizeTo({width, height});
    if (closeButton) {
        const double margin = Start::sV(closeMargin);
        closeButton->moveTo({width - closeButton->width() - margin, margin});
    }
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
    showNextDots();
}

void WaitingPanelS::showNextDots() {
    MStaticPlumo::setTextToLabel(messageLabel,
                                 std::string(static_cast<std::size_t>(dotCount), '.') + '\n' + textToWrite);
    if (messageLabel) centreMessage();
    dotCount = dotCount % mostDots + 1;
}

void WaitingPanelS::centreMessage() {
    messageLabel->setY(std::round((height() - messageLabel->height()) / 2));
}
