#include "ui/dialogs/FormDialog.h"

#include "assets/Assets.h"
#include "settings/PersistentData.h"
#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// Design units
constexpr double textMargin = 15, pistiTextSize = 14;
constexpr double titleSize = 16, titleTop = 8;
constexpr double buttonGap = 20;
constexpr Size pistiButton{110, 30};
constexpr double landscapeButtonHeight = 69, landscapeFoot = 40, pistiFoot = 15;

}  // namespace

FormDialog::FormDialog(const Form& form) : DialogBox(form.landscape, form.pisti), form(form) {}

void FormDialog::initialize() {
    DialogBox::initialize();
    addGround(Assets::popup, form.mark, true);
    if (Start::isPisti) {
        title = add(MStaticPlumo::getUbuntuLabel({.size = titleSize}));
        // Players drag the dialog by the strip behind the title, so the title must not catch their touches.
        title->setTouchable(false);
        title->moveTo({textMargin, titleTop});
    }
    addButtons();
}

void FormDialog::addButtons() {
    const Size size = Start::isPisti ? pistiButton : Size{form.landscapeButtonWidth, landscapeButtonHeight};
    const double top = height() - size.height - (Start::isPisti ? pistiFoot : landscapeFoot);
    yesButton = add(form.isYesGreen ? Ref<MButton>(make<MButtonGreen>(size.width, size.height))
                                    : make<MButtonBlue>(size.width, size.height));
    yesButton->moveTo({(width() - buttonGap) / 2 - size.width, top});
    noButton = add(make<MButtonBlue>(size.width, size.height));
    noButton->moveTo({(width() + buttonGap) / 2, top});
    noButton->setName("close form");
}

void FormDialog::resizeNow(double stageWidth, double stageHeight) {
    DialogBox::resizeNow(stageWidth, stageHeight);
    if (yesButton && PersistentData::languageChangeInProgress) setTexts();
}

void FormDialog::setTexts() {
    if (title) MStaticPlumo::setTextToLabel(title, Storage::getValue(form.title));
    yesButton->setText(Storage::getValue(form.yes));
    noButton->setText(Storage::getValue(form.no));
}

Ref<Label> FormDialog::addText(double top) {
    const auto text = add(makeText(width() - 2 * textMargin, pistiTextSize, 5));
    text->moveTo({textMargin, top});
    return text;
}

Ref<TextInput> FormDialog::addInput(const Rectangle& place, bool isMultiline) {
    const auto input = add(MStaticPlumo::getTextInput(place.width, place.height));
    input->setMultiline(isMultiline);
    input->moveTo(place.corner());
    return input;
}
