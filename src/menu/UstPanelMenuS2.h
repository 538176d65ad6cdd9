#pragma once
#include "facades/Vocabulary.h"
#include "menu/UstPanelS.h"

class MButtonSwitch;

/** The tabs of the landscape side panel: options and social at the left, the pages of the chosen one above.
 */
class UstPanelMenuS2 : public Control {
public:
    explicit UstPanelMenuS2(UstPanelS& panel) : panel(panel) {}

    void buttonOptions_clicked() { buttonOptions_clicked_core(); }
    void buttonSocial_clicked() { buttonSocial_clicked_core(); }
    /** Pages count from 1. Nothing happens while there is no such page. */
    void buttonOptions_clicked_core(int subTab = 1) { choose(MainTab::options, subTab); }
    void buttonSocial_clicked_core(int subTab = 1) { choose(MainTab::social, subTab); }

    /** The connection or the login has changed: without them there are the general options only. */
    void refreshButtons();
    void resizeNow();

protected:
    void initialize() override;

private:
    enum class MainTab { options, social };

    Ref<MButtonSwitch> addTab(Rectangle box, const engine::TextureRef& up, const engine::TextureRef& down,
                              const engine::TextureRef& chosen);
    void choose(MainTab mainTab, int subTab);
    void showChoice();
    void setTexts();

    UstPanelS& panel;
    Ref<MButtonSwitch> buttonOptions, buttonSocial;
    std::array<Ref<MButtonSwitch>, 3> subTabs;
    MainTab chosenMainTab = MainTab::options;
    int chosenSubTab = 1;
};
