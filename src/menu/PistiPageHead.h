#pragma once
#include "facades/Vocabulary.h"

class MButtonIcon;
class UstPanelS;

/** A row of Pişti's menus that tells where we are: it looks like one that can be tapped, but pale and bold.
 */
Ref<MButtonIcon> addTitleRow(Container& to, const Ref<MButtonIcon>& row, double width);

/** The first two rows of every page that Pişti's menu leads to: the way back, and what the page is. */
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
