#include "menu/LogoutOptionsSlotS.h"

#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "texts/Storage.h"
#include "ui/buttons/MButtonVariants.h"

namespace {
// Design units
constexpr double rowHeight = 120, buttonTop = 22;
constexpr Size buttonSize{250, 70};
}  // namespace

LogoutOptionsSlotS::LogoutOptionsSlotS() : OptionsSlot(rowHeight) {}

void LogoutOptionsSlotS::initialize() {
    addLine();
    button = add(make<MButtonBlue>(buttonSize.width, buttonSize.height));
    button->on(Event::triggered, this, [] { screens().makeDoYouWantToLogoutPanelVisible(); });
    updateText();
}

void LogoutOptionsSlotS::draw() {
    OptionsSlot::draw();
    button->moveTo({std::round((ownWidth() - button->width()) / 2), buttonTop});
}

void LogoutOptionsSlotS::updateText() { button->setText(Storage::getValue("Logout")); }
