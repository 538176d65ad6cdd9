#include "social/chat/ArkadasSilmeSorusuS.h"

#include "assets/Assets.h"
#include "settings/PersistentData.h"
#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"

namespace {
// Design units
constexpr double textSize = 14, margin = 20, textTop = 10;
constexpr Size buttonSize{100, 30};
}  // namespace

void ArkadasSilmeSorusuS::initialize() {
    add(MStaticPlumo::getFlatImage(Assets::bg_white))->resizeTo({width(), height()});
    question = add(MStaticPlumo::getTimesLabel(
        {.size = textSize, .color = engine::black, .align = TextAlign::center, .wordWrap = true}));
    question->setWidth(width() - 2 * margin);
    question->moveTo({margin, textTop});
    yesButton = addAnswer(true, margin);
    noButton = addAnswer(false, width() - margin - buttonSize.width);
    noButton->setName("close question");
    stage()->on(Event::resize, this, [this] {
        if (PersistentData::languageChangeInProgress) setTexts();
    });
    setTexts();
}

Ref<MButton> ArkadasSilmeSorusuS::addAnswer(bool answer, double x) {
    const auto button = add(make<MButtonBlue>(buttonSize.width, buttonSize.height));
    button->moveTo({x, height() - margin - buttonSize.height});
    button->on(Event::triggered, this, [this, answer] {
        answerBoolean = answer;
        send(Event::change);
    });
    return button;
}

void ArkadasSilmeSorusuS::setTexts() {
    MStaticPlumo::setTextToLabel(question, Storage::getValue("FriDelete"));
    yesButton->setText(Storage::getValue("Delete"));
    noButton->setText(Storage::getValue("No"));
}
