#pragma once
#include <array>

#include "model/GuestList.h"
#include "table/pisti/HostScreen.h"

class KisiGostericiS;
class MButton;
class MDatagrid;

/** Pişti: whom of the saloon the host can invite to our table. Its list is kept right also while it is
 * hidden.
 */
class MasaDavetAlaniS : public HostScreen {
public:
    using PlayerRecord = GuestList::PlayerRecord;

    void resizeNow(double width, double height) override;
    void enteringToNewTable() override;
    void enteringScreen() override;
    void refreshKisiGostericiler() override;

    // What happens in the saloon
    void playerSalonaGeldi(const PlayerRecord& player);
    void playerSalondanCikti(const PlayerRecord& player);
    void aPlayerGotNewStatus(const PlayerRecord& player) { guests.update(player); }
    void aPlayerGotNewPoint(const PlayerRecord& player) { guests.redraw(*player); }

protected:
    void initialize() override;

private:
    void playerDgRowSelected(Event& event);
    /** Nobody empties the box. */
    void pick(const PlayerRecord& player);
    void unpick(const Player& player);
    void inviteButton_click();

    GuestList guests;
    PlayerRecord seciliPlayer;
    std::array<Ref<KisiGostericiS>, 4> seats;
    Ref<MDatagrid> playerDg;
    Ref<MButton> closeButton, inviteButton;
    /** Who is picked, and the button that invites them. */
    Ref<Container> contentHolder;
    Ref<Image> contentHolderBg;
    Ref<KisiGostericiS> placeToInvite;
};
