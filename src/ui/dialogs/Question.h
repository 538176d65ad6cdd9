#pragma once
#include <functional>

#include "facades/LogicClass.h"
#include "ui/dialogs/YesNoScreenS.h"
#include "ui/screens/PanelSlots.h"

/** The texts of a question dialog and the actions that follow the two answers. Use `ask()` to show it. */
struct Question {
    std::string text;
    /** The text keys of the two buttons. */
    std::string_view yes, no;
    std::function<void()> onYes = {}, onNo = {};
    /** Additional height of the dialog for long texts, in design units. */
    double extraHeight = 0;
    /** A question about the game stays open when a game begins. The code that asks it has to remove it when
     * the player leaves the game or the table. */
    bool isAboutGame = false;

    /** Sets the texts and the buttons of the dialog. Each answer closes the dialog and then
     * runs its action. */
    void putTo(YesNoScreenS& dialog) const;
};

/** Shows a question dialog. If the same question is open already, its dialog comes to the front unchanged. */
template <class Kind>
Ref<YesNoScreenS> ask(const Question& question) {
    PanelSlots& panels = screens().panels();
    const bool isOpen = bool(panels.find<Kind>());
    const auto dialog = panels.showOnce<YesNoScreenS, Kind>(question.extraHeight);
    if (!isOpen) question.putTo(*dialog);
    return dialog;
}
