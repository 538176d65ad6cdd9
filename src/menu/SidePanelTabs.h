#pragma once
#include "menu/UstPanelS.h"

class MButtonSwitch;

/** The tabs of the side panel in the landscape games. The two main tabs, Options and Social, are at the left.
 * The tabs above the page show the pages of the chosen main tab. */
class SidePanelTabs : public Control {
public:
    explicit SidePanelTabs(UstPanelS& panel) : panel(panel) {}

    /** Shows the page and highlights its tabs. Does nothing if the side panel doesn't have this page. */
    void choose(UstPanelS::Page page);
    /** Shows the tabs that can be used now. Without a connection or a login, only the
     * general options are available. */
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
