#pragma once
#include "menu/UstPanelS.h"

class MButtonSwitch;

/** The tabs of the landscape side panel: options and social at the left, the pages of the chosen one above.
 */
class SidePanelTabs : public Control {
public:
    explicit SidePanelTabs(UstPanelS& panel) : panel(panel) {}

    /** Shows the page, with its tabs lit. Nothing happens while there is no such page. */
    void choose(UstPanelS::Page page);
    /** The connection or the login has changed: without them there are the general options only. */
    void refreshButtons();
    void resizeNow();

protected:
    void initialize() override;

private:
    Ref<MButtonSwitch> addTab(Rectangle box, const engine::TextureRef& up, const engine::TextureRef& down,
                              const engine::TextureRef& chosen);
    void showChoice();
    void setTexts();

    UstPanelS& panel;
    Ref<MButtonSwitch> buttonOptions, buttonSocial;
    std::array<Ref<MButtonSwitch>, 3> subTabs;
    UstPanelS::Page chosenPage = UstPanelS::Page::menu;
};
