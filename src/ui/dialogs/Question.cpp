#include "ui/dialogs/Question.h"

#include "texts/Storage.h"
#include "ui/Sentence.h"
#include "ui/buttons/MButtonVariants.h"

void Question::putTo(YesNoScreenS& dialog) const {
    dialog.isAboutGame = isAboutGame;
    dialog.setTexts(fromLeftToRight(text), Storage::getValue(yes), Storage::getValue(no));
    const auto answer = [&dialog](const Ref<MButtonBlue>& button, const std::function<void()>& act) {
        button->off(&dialog);
        button->on(Event::triggered, &dialog, [box = Ref<YesNoScreenS>(&dialog), act] {
            box->dispose();
            if (act) act();
        });
    };
    answer(dialog.yesButton, onYes);
    answer(dialog.noButton, onNo);
    if (!onNo) dialog.noButton->setName("close question");
}
