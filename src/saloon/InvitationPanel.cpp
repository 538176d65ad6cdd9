#include "saloon/InvitationPanel.h"

#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/PictureWindow.h"
#include "ui/buttons/MButton.h"

namespace {

// Design units
constexpr Size panelSize{870, 620};
constexpr double lowerThanTheMiddle = 10, clothScale = 0.9;
constexpr Rectangle closePlace{800, 10, 60, 60};

}  // namespace

void InvitationPanel::initialize() {
    Panel::initialize();
    setNewSize(panelSize);
    addPicture(*this, Assets::popup, {0, 0, panelSize.width, panelSize.height});
}

Ref<Container> InvitationPanel::addCloth(const Rectangle& window) {
    return PictureWindow::ofTable(*this, window, clothScale).view;
}

void InvitationPanel::addCloseButton(std::function<void()> close) {
    const auto button = add(make<MButton>(closePlace.width, closePlace.height));
    button->setPictures(Assets::close_up, Assets::close_down);
    button->setName("close");
    button->moveTo(closePlace.corner());
    button->on(Event::triggered, this, std::move(close));
}

void InvitationPanel::resizeNow(double stageWidth, double stageHeight) {
    MStaticPlumo::dimScreenBehind(*this, dimming);
    Panel::resizeNow(stageWidth, stageHeight);
    setY(y() + lowerThanTheMiddle);
}
