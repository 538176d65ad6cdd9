#pragma once
#include "menu/SidePageWithRows.h"

class MButton;
class PistiPageHead;
class UstPanelS;

/** The page in Pişti's side panel that shows our abilities and when they end. A button opens the shop. */
class UstPanelMagazaS : public SidePageWithRows {
public:
    explicit UstPanelMagazaS(UstPanelS& panel) : panel(panel) {}
    /** Shows our abilities after the server has sent them. */
    void refreshStates() override { purchaseInfoUpdated(); }

protected:
    void initialize() override;
    void setTexts() override;

private:
    void purchaseInfoUpdated();
    void addViewStore();
    void addInformation(const std::string& text);
    void addAbility(const char* name, double endMillis, const engine::TextureRef& icon);

    UstPanelS& panel;
    Ref<PistiPageHead> head;
    Ref<Control> viewStoreBand;
    Ref<MButton> viewStore;
    /** The rows below the button: one for each ability that we have, or a text if we have none. */
    std::vector<Ref<Control>> abilityRows;
};
