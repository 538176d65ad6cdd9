#include "menu/PrivacyPolicyOptionsSlotS.h"

#include "engine/Runtime.h"
#include "facades/C.h"
#include "facades/Start.h"
#include "texts/Storage.h"
#include "ui/buttons/MButtonVariants.h"

namespace {
// Design units
constexpr double rowHeight = 90, buttonTop = 20;
constexpr Size buttonSize{220, 40};  // higher than its text, so that it is easy to tap
constexpr Color textColor = 0xC9D8F5;
}  // namespace

PrivacyPolicyOptionsSlotS::PrivacyPolicyOptionsSlotS() : OptionsSlot(rowHeight) {}

void PrivacyPolicyOptionsSlotS::initialize() {
    button = make<MButtonText>(buttonSize.width, buttonSize.height);
    button->setLabelColor(textColor);
    add(button)->on(Event::triggered, this, [] { engine::runtime().platform().openAddress(C::privacyLink); });
    updateText();
}

void PrivacyPolicyOptionsSlotS::draw() {
    button->moveTo({std::round((ownWidth() - button->width()) / 2), buttonTop});
}

void PrivacyPolicyOptionsSlotS::updateText() {
    button->setText("[" + Storage::getValue("PrivacyPolicy") + "]");
}
