#pragma once
#include "facades/Vocabulary.h"

class MButtonIcon;
class UstPanelS;

/** Adds a menu row that serves as a title in Pişti. It has a pale background and can't be tapped. */
Ref<MButtonIcon> addTitleRow(Container& to, const Ref<MButtonIcon>& row, double width);

/** The first two rows of every page that is opened from Pişti's menu: the button that leads back to the
 * menu, and the page's title. */
class PistiPageHead : public Control {
public:
    PistiPageHead(UstPanelS& panel, const Ref<MButtonIcon>& title, const char* textKey);
    void setTexts();

protected:
    void initialize() override;

private:
    UstPanelS& panel;
    Ref<MButtonIcon> back, title;
    const char* textKey;
};
