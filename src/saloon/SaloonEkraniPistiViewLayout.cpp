// The layout of Pişti's saloon.
#include "lobby/GirisEkraniS.h"
#include "model/OurPlayer.h"
#include "saloon/MasaAyrintiGostericiS.h"
#include "saloon/SalonDavetIncelemeEkraniS.h"
#include "saloon/SaloonEkraniPistiView.h"
#include "saloon/SaloonEkraniS.h"
#include "texts/Storage.h"
#include "topbar/UstBilgiEkraniS.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/lists/MDatagrid.h"
#include "ui/screens/PistiSurfaces.h"

namespace {

// Design units
constexpr double bar = UstBilgiEkraniS::upperHeight, gap = SaloonEkraniS::padding,
                 buttonHeight = SaloonEkraniS::buttonsHeight;
constexpr double statusSize = 14;
constexpr int smallLabel = 14;

/** From this width of the stage on, the two grids are side by side. On narrower stages, one is above the
 * other. */
constexpr double besideFrom = 580;
constexpr double tablesShareOfHeight = 0.42;
/** The width of the grid with the tables. It grows with the width of the stage. */
double widthOfTables(double stageWidth) { return std::round(480 + (stageWidth - 760) * 480 / 745); }

/** On stages that are narrower than this, two buttons are narrower, and one of them has a shorter text. */
constexpr double narrowBelow = 420;
struct Widths {
    double newTable, invites;
    const char* invitesKey;
};
constexpr Widths usualWidths{100, 110, "RInvites"}, narrowWidths{80, 55, "Invites"};
constexpr double returnWidth = 100, viewWidth = 60, exitWidth = 100;

}  // namespace

void SaloonEkraniPistiView::initialize() {
    layerZero = add(make<Container>());
    bottomBar = layerZero->add(make<NavyBar>(NavyBar::GoldLine::atTop));
    peopleAmountText =
        layerZero->add(MStaticPlumo::getArialLabel({.size = statusSize, .align = TextAlign::center}));
    tableDg = layerZero->add(SaloonEkraniS::genereteTableDg());
    tableDg->on(Event::longPress, this, &SaloonEkraniPistiView::tablePicked);
    playerDg = layerZero->add(SaloonEkraniS::generetePlayerDg(true));
    playerDg->on(Event::longPress, this, &SaloonEkraniPistiView::playerPicked);
    newTableButton = addButton(usualWidths.newTable, &SaloonEkraniPistiView::newTableButton_clicked);
    returnToTableButton = addButton(returnWidth, &SaloonEkraniPistiView::returnToTableButton_clicked);
    viewButton = addButton(viewWidth, &SaloonEkraniPistiView::viewButton_clicked);
    receivedInvitesButton =
        addButton(usualWidths.invites, &SaloonEkraniPistiView::receivedInvitesButton_clicked);
    exitSaloonButton = addButton(exitWidth, &SaloonEkraniPistiView::exitSaloonButton_clicked);
    inviteViewingScreen = add(make<SalonDavetIncelemeEkraniS>([this] { changeTo(State::main); }));
    inviteViewingScreen->setVisible(false);
}

Ref<MButton> SaloonEkraniPistiView::addButton(double width, void (SaloonEkraniPistiView::*click)()) {
    const auto button = make<MButtonBlue>(width, buttonHeight);
    if (width == viewWidth || width == usualWidths.invites) button->setLabelFontSize(smallLabel);
    layerZero->add(button);
    button->on(Event::triggered, this, click);
    return button;
}

void SaloonEkraniPistiView::resizeNow(double width, double height) {
    bottomBar->resizeTo({width, bar});
    bottomBar->setY(height - bar);
    peopleAmountText->setWidth(width);
    peopleAmountText->setY(height - GirisEkraniS::bottomTextPositionFromBottom);
    const double buttonsTop = height - bar - gap - buttonHeight;
    placeGrids({gap, bar + gap, width - 2 * gap, buttonsTop - gap - (bar + gap)});
    placeButtons(buttonsTop);
    inviteViewingScreen->resizeNow(width, height);
    showButtons();
    kisiYazisiniGuncelle();
}

void SaloonEkraniPistiView::placeGrids(const Rectangle& room) {
    Rectangle tables = room, players = room;
    if (shownGrids == Grids::both && room.width + 2 * gap >= besideFrom) {
        tables.width = widthOfTables(room.width + 2 * gap);
        players.x = tables.right() + gap;
        players.width = std::max(1.0, room.right() - players.x);
    } else if (shownGrids == Grids::both) {
        tables.height = std::round(room.height * tablesShareOfHeight);
        players.y = tables.bottom() + gap;
        players.height = room.bottom() - players.y;
    }
    for (const auto& [grid, place] : {std::pair{tableDg, tables}, {playerDg, players}}) {
        grid->moveTo(place.corner());
        grid->resizeTo(place.size());
    }
    tableDg->setVisible(shownGrids != Grids::players);
    playerDg->setVisible(shownGrids != Grids::tables);
}

void SaloonEkraniPistiView::placeButtons(double top) {
    const Widths& widths = stage()->width() < narrowBelow ? narrowWidths : usualWidths;
    newTableButton->setNewSize(widths.newTable, buttonHeight);
    newTableButton->setText(Storage::getValue("NewT"));
    returnToTableButton->setText(Storage::getValue("ReturnT"));
    viewButton->setText(Storage::getValue("ViewS"));
    receivedInvitesButton->setNewSize(widths.invites, buttonHeight);
    receivedInvitesButton->setText(Storage::getValue(widths.invitesKey));
    exitSaloonButton->setText(Storage::getValue("LeSa"));

    const double first = OurPlayer::IsInTable() ? returnWidth : widths.newTable;
    newTableButton->moveTo({gap, top});
    returnToTableButton->moveTo({gap, top});
    viewButton->moveTo({2 * gap + first, top});
    receivedInvitesButton->moveTo({3 * gap + first + viewWidth, top});
    exitSaloonButton->moveTo({stage()->width() - gap - exitWidth, top});
}

void SaloonEkraniPistiView::showButtons() {
    const bool isSeated = OurPlayer::IsInTable();
    newTableButton->setVisible(!isSeated);
    exitSaloonButton->setVisible(!isSeated);
    returnToTableButton->setVisible(isSeated);
    receivedInvitesButton->setVisible(inviteViewingScreen->davetSayisi() > 0);
    placeButtons(viewButton->y());
}
