#pragma once
#include <array>
#include <memory>

#include "facades/Vocabulary.h"
#include "ui/FittedText.h"

class KisiResimGostericiS;
class MButton;
class Table;

/**
 * A box that shows a table of the saloon: its stake, its rules, its players, and a button on each free seat.
 * The box has four slots for players, which are numbered counterclockwise from the top. A table for two uses
 * the upper and the lower slot.
 */
class MItemRendererOkeyViewTable : public ListRow {
public:
    /** The size of this control in design units. For a table with a pot, the control is taller than
     * `targetHeight`. */
    static constexpr double targetWidth = 350, targetHeight = 271;

    /** An object in a list of tables. When a table changes, its entry stays in the list and gets a pointer to
     * the new data. The list then keeps the box that shows the table, so that a tap on the box isn't
     * interrupted. */
    using Entry = std::shared_ptr<Table>;

    MItemRendererOkeyViewTable();

    const std::shared_ptr<Table>& shownTable() const { return table; }
    /** Shows this table. Only boxes outside a list need this call. */
    void showTable(const std::shared_ptr<Table>& shown);
    /** Asks the server for this seat at the table. */
    void oynaClickTiklandi(int seat);
    /** Opens the profile of the player on this seat. */
    void highlightButtonClickTiklandi(int seat);

protected:
    void initialize() override;
    void commitData() override;

private:
    static constexpr int slots = 4;
    template <class T>
    using EachSlot = std::array<Ref<T>, slots>;

    /** A value and its background picture. */
    struct Badge {
        Ref<Container> container;
        Ref<Scale9Image> ground;
        FittedText text;
    };

    Badge addBadge(const engine::TextureRef& picture, const Rectangle& place);
    Badge addValueBadge(const engine::TextureRef& sign, const Rectangle& place, double textX, double end);
    Badge addRuleBadge(double x);
    void addSlot(int slot);

    void showValues();
    void showRules();
    static void showRule(Badge& badge, const std::string& text, Color color = engine::white);
    void showSlot(int slot);
    /** The seat that is shown in this slot, or -1 if the table doesn't use the slot. */
    int seatOf(int slot) const;
    void placeSlot(int slot);

    std::shared_ptr<Table> table;
    Ref<Image> bg;
    Badge playerAmount, goldAmount, potAmount, joker, endScore;
    EachSlot<Image> imageFrames, crowns;
    EachSlot<KisiResimGostericiS> avatars;
    std::array<FittedText, slots> nameLabels;
    EachSlot<MButton> highlightButtons, sitButtons;
};
