#pragma once
#include "menu/UstPanelS.h"

class SidePanelTabs;

/** The side panel of the landscape games. It covers the whole stage and has a frame for the page, with tabs
 * to the left of the frame and above it. */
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
