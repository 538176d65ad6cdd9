/*
 * Keeps the rows of the panel's first page as records of a control, a condition and a function
 * that writes the text. Initialization lets the subclass fill this list through addRows() and then
 * walks over it to set texts and visibility. A change of language saves the new choice first and
 * then passes it on to the window, the screens and the server.
 */
#include "menu/UstPanelMenuS.h"

#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "menu/UstPanelS.h"
#include "settings/PersistentData.h"

void UstPanelMenuS::initialize() {
    SidePageWithRows::initialize();
    addRows();
    setTexts();
    refreshStates();
    addRequiredButtons();
}

void UstPanelMenuS::offer(const Ref<Control>& row, Condition isOffered, Action setText) {
    rows.push_back({addRow(row), std::move(isOffered), std::move(setText)});
}

void UstPanelMenuS::setTexts() {
    for (const Row& row : rows) row.setText();
}

void UstPanelMenuS::addRequiredButtons() {
    for (const Row& row : rows) {
        const bool isOffered = row.isOffered();
        row.control->setVisible(isOffered);
        row.control->setInLayout(isOffered);
    }
    if (!UstPanelS::isSignedIn()) panel.showPage(UstPanelS::Page::menu);
}

bool UstPanelMenuS::isLoginKnown() { return PersistentData::getCurrentlyLoggedInAs() != -1; }

void UstPanelMenuS::iconButtonLanguage_clicked() {
    const bool isTurkish = PersistentData::getLanguage() == PersistentData::languageStringTR;
    PersistentData::saveLanguage(isTurkish ? PersistentData::languageStringEN
                                           : PersistentData::languageStringTR);
    // UstPanelMenuS2::resizeNow() rewrites its texts only while this flag is set, so the flag has
    // to enclose the resize event.
    PersistentData::languageChangeInProgress = true;
    Start::dispatchResizeEvent();
    PersistentData::languageChangeInProgress = false;
    screens().languageChangeReaddMainScreens();
    C::tellServerLanguageCode();
}
