#pragma once
#include <memory>

#include "saloon/InvitationPanel.h"

class MItemRendererOkeyViewTable;
class Table;

/**
 * An invitation to a table that we have received. The panel shows the table in an opened envelope, and always
 * shows its latest state. A tap on a free seat accepts the invitation. If the player closes the panel, nobody
 * is informed.
 */
class TableInviteViewPanelS : public InvitationPanel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    using TableRecord = std::shared_ptr<Table>;

    explicit TableInviteViewPanelS(TableRecord table);

    void appear() override;
    /** Must be called when any table has changed. If the table of this invitation is now empty or its game
     * has begun, the panel shows this for a moment and then closes. */
    void updateTable(const TableRecord& news);

protected:
    void initialize() override;

private:
    void showTable();
    void leave();

    TableRecord table;
    Ref<MItemRendererOkeyViewTable> card;
};
