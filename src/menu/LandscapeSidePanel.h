#pragma once
#include "menu/UstPanelS.h"

class SidePanelTabs;

/** Over the whole stage: a frame for the page, and tabs at its left and above it. */
class LandscapeSidePanel : public UstPanelS {
public:
    void choosePage(Page page) override;
    void updateStateDependentButtons() override;

protected:
    void initialize() override;
    void place() override;

private:
    Ref<Node> background, closeButton, frame;
    Ref<SidePanelTabs> horizontalMenu;
};
