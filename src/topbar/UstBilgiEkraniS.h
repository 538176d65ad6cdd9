#pragma once
#include <string>
#include <vector>

#include "ui/screens/MainScreen.h"
#include "ui/screens/PistiSurfaces.h"

class MButtonIconSquare;
class UstBilgiEkraniPortreS;

/**
 * The bar at the top of every screen. It contains shortcuts, which other parts of the program add. In Pişti
 * it also shows the saloon's name and our own picture, name and points.
 */
class UstBilgiEkraniS : public MainScreen {
public:
    // In design units. Pişti's screens use the height of this bar and its padding for their own layout, too.
    static constexpr double upperHeight = 40;
    static constexpr double padding = 10;

    /** Adds a shortcut. The caller still owns it and must dispose it. The shortcut's `relatedObject` decides
     * what a tap opens. */
    void addShortcutSymbol(const Ref<MButtonIconSquare>& symbol);
    void removeShortcutSymbol(const Ref<MButtonIconSquare>& symbol);
    /** Places the shortcuts again. In the landscape games, the upper left corner of a table is kept
     * free for the table's own controls. */
    void refreshPositionOfSymbols();
    /** The distance from the left edge of the screen to the end of the last shortcut. */
    double shortcutsEnd() const { return endOfSymbols; }

    void changeSaloonNameTitleTo(const std::string& text);
    /** Shows our own picture, name and points after the server has sent them. */
    void infoArrived();
    /** Hides our own picture, name and points after the connection was lost. */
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
    // The following parts of the bar exist only in Pişti.
    Ref<NavyBar> ubea;
    Ref<engine::Group> container;
    Ref<Label> logoLabel, saloonNameLabel;
    Ref<UstBilgiEkraniPortreS> playerPortre;
};
