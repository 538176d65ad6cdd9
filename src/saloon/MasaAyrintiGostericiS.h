#pragma once
#include <array>
#include <memory>

#include "ui/dialogs/MovablePaper.h"

class KisiGostericiS;
class Table;

/** Pişti: who sits at a table of the saloon, with a button on each free place. It hides a while after the
 * last player has left. */
class MasaAyrintiGostericiS : public MovablePaper {
public:
    using TableRecord = std::shared_ptr<Table>;
    using Deny = std::function<void(const TableRecord&)>;

    /** With something to do when we decline, it also has a button for that. */
    explicit MasaAyrintiGostericiS(Deny deny = {}) : deny(std::move(deny)) {}

    /** A table that was picked. */
    void open(const TableRecord& table);
    /** News of any table; it counts while that one is shown. */
    void tableChanged(const TableRecord& news);
    /** A name arrived. */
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
    /** Where the first seat has its place; the others follow. */
    std::size_t firstPlace() const;
    void oynaClickTiklandi(std::size_t place);

    const Deny deny;
    TableRecord table;
    /** Since when nobody sits there, in milliseconds. */
    std::optional<double> emptySince;
    std::array<Ref<KisiGostericiS>, places> badges;
    std::array<Ref<MButton>, places> playButtons;
    Ref<MButton> denyButton;
};
