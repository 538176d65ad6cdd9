#pragma once
#include <functional>

#include "facades/LogicClass.h"
#include "ui/dialogs/YesNoScreenS.h"
#include "ui/screens/PanelSlots.h"

/** A question that the screen manager asks, and what follows from the answers. */
struct Question {
    std::string text;
    /** Keys of the text table. */
    std::string_view yes, no;
    std::function<void()> onYes = {}, onNo = {};
    /** Design units, for long texts. */
    double extraHeight = 0;
    /** It stays when a game begins; whoever asks takes it back when the game or the table is left. */
    bool isAboutGame = false;

    /** Gives the dialog its texts; each answer ends it and then acts. */
    void putTo(YesNoScreenS& dialog) const;
};

/** Asks, unless the same question is open: then that one comes to the front as it is. */
template <class Kind>
Ref<YesNoScreenS> ask(const Question& question) {
    PanelSlots& panels = screens().panels();
    const bool isOpen = bool(panels.find<Kind>());
    const auto dialog = panels.showOnce<YesNoScreenS, Kind>(question.extraHeight);
    if (!isOpen) question.putTo(*dialog);
    return dialog;
}
