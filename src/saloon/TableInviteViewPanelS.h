#pragma once
#include <memory>

#include "saloon/InvitationPanel.h"

class MItemRendererOkeyViewTable;
class Table;

/** We are invited to a table: its card lies in an opened envelope and follows what happens there. A tap on a
 * free seat accepts; closing it tells nobody. */
class TableInviteViewPanelS : public InvitationPanel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    using TableRecord = std::shared_ptr<Table>;

    explicit TableInviteViewPanelS(TableRecord table);

    void appear() override;
    /** News of any table. When ours is over, the player sees that before the invitation goes. */
    void updateTable(const TableRecord& news);

protected:
    void initialize() override;

private:
    void showTable();
    void leave();

    TableRecord table;
    Ref<MItemRendererOkeyViewTable> card;
};
