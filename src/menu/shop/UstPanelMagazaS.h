#pragma once
#include "menu/SidePageWithRows.h"

class MButton;
class PistiPageHead;
class UstPanelS;

/** Which abilities we have and until when, and the way to the shop. Pişti's menu leads here. */
class UstPanelMagazaS : public SidePageWithRows {
public:
    explicit UstPanelMagazaS(UstPanelS& panel) : panel(panel) {}
    /** The server has told what we have. */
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
    /** Below the band: an ability each, or a text instead. */
    std::vector<Ref<Control>> abilityRows;
};
