#pragma once
#include "menu/UstPanelS.h"

class UstBilgiEkraniS;

/** A column at the left edge, below the top bar, whose menu leads to the other pages. */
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
