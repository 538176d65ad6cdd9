#pragma once
#include <array>
#include <memory>

#include "facades/Vocabulary.h"
#include "ui/FittedText.h"

class KisiResimGostericiS;
class MButton;
class Table;

/**
 * A table as a card: stake, rules, who sits there, and a button on each free seat. Its four slots lie round
 * the table, from the top against the clock: a table of two uses the upper and the lower one.
 */
class MItemRendererOkeyViewTable : public ListRow {
public:
    /** Design units; tables with a pot are higher. */
    static constexpr double targetWidth = 350, targetHeight = 271;

    /** What lists of cards hold. Each news of a table is a new record; it goes into the table's entry, so
     * that the card stays, and with it the finger that is about to take a seat. */
    using Entry = std::shared_ptr<Table>;

    MItemRendererOkeyViewTable();

    const std::shared_ptr<Table>& shownTable() const { return table; }
    /** Outside a list, the owner says which table. */
    void showTable(const std::shared_ptr<Table>& shown);
    /** Asks the server for that seat. */
    void oynaClickTiklandi(int seat);
    /** Opens the profile of whoever sits there. */
    void highlightButtonClickTiklandi(int seat);

protected:
    void initialize() override;
    void commitData() override;

private:
    static constexpr int slots = 4;
    template <class T>
    using EachSlot = std::array<Ref<T>, slots>;

    /** A value on its ground. */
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
    /** The seat that a slot stands for, or -1. */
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
