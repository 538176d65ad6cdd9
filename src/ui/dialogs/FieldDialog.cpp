#include "ui/dialogs/FieldDialog.h"

#include "settings/PersistentData.h"
#include "ui/DesignUnits.h"
#include "ui/buttons/MButtonSwitch.h"

namespace {

// Design units
constexpr double titleTop = 19, titleHeight = 75;
/** MButton enlarges this text size to 30 design units in the landscape games. */
constexpr int mainTextSize = 18;

/** The pictures are 1.5 times as large as they are shown. */
constexpr double pictureScale = 2.0 / 3;
// The parts of the pictures that are stretched, in pixels
constexpr Rectangle groundMiddle{60, 60, 1200, 740}, fieldMiddle{30, 30, 36, 36},
    buttonMiddle{36, 36, 159, 18};

Ref<Scale9Image> stretched(const engine::TextureRef& slot, const Rectangle& middle) {
    return make<Scale9Image>(getTex(slot), middle, pictureScale);
}

}  // namespace

void FieldDialog::addGround(double dialogWidth, const engine::TextureRef& turkishTitle,
                            const engine::TextureRef& englishTitle) {
    ground = add(stretched(Assets::SaloonNewTablePanelBkg, groundMiddle));
    ground->setWidth(dialogWidth);
    const auto title = add(make<Image>(getTex(inOurLanguage(turkishTitle, englishTitle))));
    title->fitHeight(titleHeight);
    title->moveTo({std::round((ground->width() - title->width()) / 2), titleTop});
}

void FieldDialog::addField(const Rectangle& place) {
    placed(add(stretched(Assets::loadingiconbkg2, fieldMiddle)), place);
}

Ref<MButtonSwitch> FieldDialog::addCheckBox(Point place, bool isOn) {
    const auto button = add(make<MButtonSwitch>(checkBoxSide, checkBoxSide, false));
    button->setBackground(make<Image>(getTex(Assets::toggleUnchosen2)));
    button->setHighlightedBackground({});
    button->setSwitchedBackground(make<Image>(getTex(Assets::toggleChosen2)));
    button->setSwitchedState(isOn);
    button->moveTo(place);
    button->on(Event::triggered, this, [button] { button->setSwitchedState(!button->isSwitched()); });
    return button;
}

Ref<MButton> FieldDialog::addMainButton(Point place, const std::string& text) {
    const auto button = add(make<MButton>(mainButtonSize.width, mainButtonSize.height));
    button->setBackground(stretched(Assets::Button13_up, buttonMiddle));
    button->setHighlightedBackground(stretched(Assets::Button13_down, buttonMiddle));
    button->setLabelFontSize(mainTextSize);
    button->setText(text);
    button->moveTo(place);
    return button;
}

void FieldDialog::finish(double dialogHeight) {
    ground->setHeight(dialogHeight);
    resizeTo({ground->width(), ground->height()});
}
