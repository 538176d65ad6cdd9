#pragma once
#include "menu/UstPanelS.h"

class UstBilgiEkraniS;

/** The side panel of Pişti: a column at the left edge, below the top bar. It begins with a menu, from which
 * the other pages are opened. */
class PistiSidePanel : public UstPanelS {
public:
    explicit PistiSidePanel(const Ref<UstBilgiEkraniS>& topBar) : topBar(topBar) {}
    void makeWay() override;

protected:
    void initialize() override;
    void place() override;

private:
    void addShortcut();

    Ref<UstBilgiEkraniS> topBar;
    Ref<Node> background, border;
};
