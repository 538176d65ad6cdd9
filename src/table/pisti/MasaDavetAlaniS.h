#pragma once
#include <array>

#include "model/GuestList.h"
#include "table/pisti/HostScreen.h"

class KisiGostericiS;
class MButton;
class MDatagrid;

/**
 * The screen on which the host of a Pişti table can invite players from the saloon. Its list of players
 * is updated even while the screen is hidden.
 */
class MasaDavetAlaniS : public HostScreen {
public:
    using PlayerRecord = GuestList::PlayerRecord;

    void resizeNow(double width, double height) override;
    void enteringToNewTable() override;
    void enteringScreen() override;
    void refreshKisiGostericiler() override;

    // Called when a player in the saloon arrives, leaves or changes
    void playerSalonaGeldi(const PlayerRecord& player);
    void playerSalondanCikti(const PlayerRecord& player);
    void aPlayerGotNewStatus(const PlayerRecord& player) { guests.update(player); }
    void aPlayerGotNewPoint(const PlayerRecord& player) { guests.redraw(*player); }

protected:
    void initialize() override;

private:
    void playerDgRowSelected(Event& event);
    /** Shows this player in the box with the button for inviting. Null empties the box. */
    void pick(const PlayerRecord& player);
    void unpick(const Player& player);
    void inviteButton_click();

    GuestList guests;
    PlayerRecord seciliPlayer;
    std::array<Ref<KisiGostericiS>, 4> seats;
    Ref<MDatagrid> playerDg;
    Ref<MButton> closeButton, inviteButton;
    /** The box with the chosen player and the button that invites them. */
    Ref<Container> contentHolder;
    Ref<Image> contentHolderBg;
    Ref<KisiGostericiS> placeToInvite;
};
