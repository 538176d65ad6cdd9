#include "menu/PistiPageHead.h"

#include "assets/Assets.h"
#include "menu/PistiMenu.h"
#include "menu/UstPanelS.h"
#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"
#include "ui/PistiColors.h"
#include "ui/buttons/MButtonIcon.h"

Ref<MButtonIcon> addTitleRow(Container& to, const Ref<MButtonIcon>& row, double width) {
    row->setFontName(MButton::Font::ubuntu);
    row->setLabelColor(pistiColors::navy);
    row->setDisabled(true);
    to.add(row);
    row->setBackground(MStaticPlumo::getFlatImage(Assets::ubea_light));
    row->setNewSize(width, PistiMenu::getIconButtonHeight());
    return row;
}

PistiPageHead::PistiPageHead(UstPanelS& panel, const Ref<MButtonIcon>& title, const char* textKey)
    : panel(panel), title(title), textKey(textKey) {
    resizeTo({UstPanelS::panelWidth, 2 * PistiMenu::getIconButtonHeight()});
}

void PistiPageHead::initialize() {
    back = add(PistiMenu::getBackButton());
    back->setNewSize(UstPanelS::panelWidth, PistiMenu::getIconButtonHeight());
    back->setName("close page");
    back->on(Event::triggered, this, [this] { panel.showPage(UstPanelS::Page::menu); });
    addTitleRow(*this, title, UstPanelS::panelWidth)->setY(back->height());
    setTexts();
}

void PistiPageHead::setTexts() {
    back->setText(Storage::getValue("Back"));
    title->setText(Storage::getValue(textKey));
}
