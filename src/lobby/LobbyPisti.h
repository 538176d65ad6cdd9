#pragma once
#include "lobby/LobbyView.h"
#include "lobby/SaloonList.h"
#include "ui/screens/PistiSurfaces.h"

class GirisEkraniS;
class MButton;
class MButtonQuickGame;
class MDatagrid;

/**
 * Pişti's lobby: a grid of the saloons, and below it the buttons for free points and quick games
 * and the number of players online.
 */
class LobbyPisti : public LobbyView {
public:
    explicit LobbyPisti(GirisEkraniS& lobby) : lobby(lobby) {}

    void resizeNow(double stageWidth, double stageHeight) override;
    void setTexts() override;
    void show(const LobbyNews& news) override;
    std::optional<int> saloonsArrived(ByteBuffer& body) override;
    std::optional<int> saloonCountsArrived(ByteBuffer& body) override;

protected:
    void initialize() override;

private:
    void addGrid();
    void showRows();
    void saloonPicked(Event& event);
    /** Shows a fan of cards in the middle of the free space below the rows, if there is enough space. */
    void placeCards();
    void placeButtons(double top, double height);
    void bounceArrow(Point place);

    GirisEkraniS& lobby;
    /** The saloons, in the order of the grid's rows. */
    std::vector<SaloonOffer> saloonsDataVector;
    Ref<Container> cards;
    Ref<MDatagrid> mdg;
    Ref<NavyBar> bottomBar;
    Ref<Image> quickGameButtonArrow;
    Ref<Label> peopleAmountText;
    Ref<MButton> rewardedAdButton, rankButton;
    Ref<MButtonQuickGame> quickGameButton;
};
