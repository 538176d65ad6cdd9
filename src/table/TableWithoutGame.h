#pragma once
#include <array>

#include "table/SeatBubbles.h"
#include "table/TableZone.h"

class GameStartAnimationPanel;
class KisiGostericiS;
class MButton;
class ValueBox;

/** A landscape table whose game isn't built yet: who sits there, the stake, and the ways to chat and out. */
class TableWithoutGame : public TableZone {
public:
    void masayaGiriliyor() override;
    void detailedTableInformationArrived() override { refreshAllKisiGostericiler(); }
    void playerSitted(int) override { refreshAllKisiGostericiler(); }
    void playerExited(int, int) override { refreshAllKisiGostericiler(); }
    void playerExitStatusNotConfirmed(int) override { refreshAllKisiGostericiler(); }
    void refreshAllKisiGostericiler() override;
    void saveVisibleCalloutInformations() override { bubbles.remember(); }
    void seatsShuffled() override;
    void chatMesajiGeldi(int seat, const std::string& text, int emoji) override;

protected:
    void initialize() override;

private:
    void addAll();
    /** What hangs on the window's edges. */
    void place();

    /** Left, top, ours and right. */
    std::array<Ref<KisiGostericiS>, 4> badges;
    Ref<GameStartAnimationPanel> middle;
    Ref<ValueBox> stake;
    Ref<MButton> menuButton, chatButton;
    SeatBubbles bubbles;
};
