#pragma once
#include <array>
#include <memory>

#include "ui/dialogs/MovablePaper.h"

class KisiGostericiS;
class Table;

/**
 * Shows the players at a table in Pişti's saloon, with a button on each free place. The view disappears a
 * few seconds after the last player has left the table.
 */
class MasaAyrintiGostericiS : public MovablePaper {
public:
    using TableRecord = std::shared_ptr<Table>;
    using Deny = std::function<void(const TableRecord&)>;

    /** If `deny` is given, the view also has a button for declining an
     * invitation. A tap on it calls `deny`. */
    explicit MasaAyrintiGostericiS(Deny deny = {}) : deny(std::move(deny)) {}

    /** Opens the view with the table that the player has chosen. */
    void open(const TableRecord& table);
    /** Must be called when any table has changed. Updates the view if it shows this table. */
    void tableChanged(const TableRecord& news);
    /** Shows the table's name after the server has sent it. */
    void renderTableName();
    void close();

protected:
    void initialize() override;

private:
    static constexpr std::size_t places = 4;

    void show(const TableRecord& shown);
    void fitStage();
    void writeTexts();
    void arrangePlaces();
    void hideWhenEmpty();
    /** The place of seat 0. The next seats use the places after it. */
    std::size_t firstPlace() const;
    void oynaClickTiklandi(std::size_t place);

    const Deny deny;
    TableRecord table;
    /** The time at which the table was found empty, in milliseconds. */
    std::optional<double> emptySince;
    std::array<Ref<KisiGostericiS>, places> badges;
    std::array<Ref<MButton>, places> playButtons;
    Ref<MButton> denyButton;
};
