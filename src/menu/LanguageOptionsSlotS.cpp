#include "menu/LanguageOptionsSlotS.h"

#include "assets/Assets.h"
#include "facades/Start.h"
#include "settings/PersistentData.h"
#include "texts/Storage.h"
#include "ui/buttons/MButtonSwitch.h"

namespace {
// Design units
constexpr double rowHeight = 90;
constexpr double choiceSide = 50, choiceTop = 20, englishChoiceLeft = 600, turkishChoiceLeft = 765;
constexpr Size flagSize{60, 40};
constexpr double flagTop = 23, englishFlagLeft = 510, turkishFlagLeft = 675;
}  // namespace

LanguageOptionsSlotS::LanguageOptionsSlotS() : OptionsSlot(rowHeight) {}

void LanguageOptionsSlotS::initialize() {
    addLabel();
    addLine();
    addFlag(Start::isOkey ? Assets::enBig : Assets::usaBig, englishFlagLeft);
    addFlag(Assets::trBig, turkishFlagLeft);
    english = addChoice(englishChoiceLeft, false);
    turkish = addChoice(turkishChoiceLeft, true);
    updateText();
}

void LanguageOptionsSlotS::addFlag(const engine::TextureRef& picture, double x) {
    const auto flag = add(make<Image>(getTex(picture)));
    flag->resizeTo(flagSize);
    flag->moveTo({x, flagTop});
}

Ref<MButtonSwitch> LanguageOptionsSlotS::addChoice(double x, bool isForTurkish) {
    const auto choice = add(make<MButtonSwitch>(choiceSide, choiceSide));
    choice->setName(isForTurkish ? PersistentData::languageNameStringTR
                                 : PersistentData::languageNameStringEN);
    choice->setPictures(Assets::toggleUnchosen, Assets::toggleUnchosen);
    choice->setSwitchedBackground(make<Image>(getTex(Assets::toggleChosen)));
    choice->moveTo({x, choiceTop});
    choice->on(Event::triggered, this, [this, isForTurkish] {
        changeState(isForTurkish);
        send(Event::change);
    });
    return choice;
}

void LanguageOptionsSlotS::changeState(bool isForTurkish) {
    turkish->setSwitchedState(isForTurkish);
    english->setSwitchedState(!isForTurkish);
}

void LanguageOptionsSlotS::updateText() {
    isimGuncelle(Storage::getValue("Language"));
    changeState(PersistentData::getLanguage() == PersistentData::languageStringTR);
}
