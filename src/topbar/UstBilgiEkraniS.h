#pragma once
#include <string>
#include <vector>

#include "ui/screens/MainScreen.h"
#include "ui/screens/PistiSurfaces.h"

class MButtonIconSquare;
class UstBilgiEkraniPortreS;

/**
 * The strip on top of every screen: shortcuts that others put there and, in Pişti, the saloon and us. The
 * landscape screens have only the shortcuts.
 */
class UstBilgiEkraniS : public MainScreen {
public:
    // Design units. Upright screens place their content below the strip, and so far from it.
    static constexpr double upperHeight = 40;
    static constexpr double padding = 10;

    /** The shortcut stays its maker's, who also ends it. What a tap does depends on its `relatedObject`. */
    void addShortcutSymbol(const Ref<MButtonIconSquare>& symbol);
    void removeShortcutSymbol(const Ref<MButtonIconSquare>& symbol);
    /** They make room for what a table has in its corners. */
    void refreshPositionOfSymbols();
    /** Where the last shortcut ends, from the screen's left edge. */
    double shortcutsEnd() const { return endOfSymbols; }

    void changeSaloonNameTitleTo(const std::string& text);
    /** Our own data changed. */
    void infoArrived();
    /** The connection is lost. */
    void hideInfo();

protected:
    void initialize() override;

private:
    void addTitle();
    void resizeNow();
    void fitSaloonName();
    bool isAtLandscapeTable() const;
    void shortcut_clicked(const MButtonIconSquare& symbol);

    std::vector<Ref<MButtonIconSquare>> symbols;
    double endOfSymbols = 0;
    // Pişti only
    Ref<NavyBar> ubea;
    Ref<engine::Group> container;
    Ref<Label> logoLabel, saloonNameLabel;
    Ref<UstBilgiEkraniPortreS> playerPortre;
};
