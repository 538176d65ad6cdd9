#include "clubs/ClubAddPointPanel.h"

#include "facades/C.h"
#include "model/ClubDatabase.h"
#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/FlagSlider.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// Design units of the layout
constexpr Rectangle board{240, 110, 800, 490};
constexpr double lineLeft = 300, lineTop = 234, lineWidth = 680;
constexpr double textSize = 25, textLeading = 5, headerTop = 144, headerWidth = 560;
constexpr Rectangle wellPlace{272, 260, 736, 172};
constexpr Point heapMiddle{374, 346}, sliderPlace{476, 362};
constexpr Rectangle buyPlace{440, 476, 400, 70};
constexpr double buyText = 27;
constexpr Rectangle todayPlace{580, 260, 120, 120};
constexpr FittedText::Place gainedPlace{280, 422, 720};
constexpr double waitingTop = 456, waitingWidth = 420;

/** An amount of gold that the player can spend, and the picture of a heap of gold that is shown for it. */
struct Amount {
    int gold;
    const engine::TextureRef& heap;
    double height;
};
const Amount amounts[] = {
    {25'000, Assets::goldPile1, 70},     {50'000, Assets::goldPile1, 70},
    {75'000, Assets::goldPile1, 70},     {100'000, Assets::goldPile2, 96},
    {250'000, Assets::goldPile2, 96},    {500'000, Assets::goldPile3, 120},
    {750'000, Assets::goldPile3, 120},   {1'000'000, Assets::goldPile4, 108},
    {1'500'000, Assets::goldPile4, 108}, {2'500'000, Assets::goldPile5, 112},
    {5'000'000, Assets::goldPile6, 118},
};
constexpr int goldForPoints = 25'000;

const Amount& chosen(const Slider& slider) { return amounts[std::size_t(slider.position())]; }

Ref<Label> wrappedText(Container& parent, double top, double width, Color color) {
    const auto label = parent.add(MStaticPlumo::getUbuntuLabel({.size = textSize,
                                                                .color = color,
                                                                .align = TextAlign::center,
                                                                .leading = textLeading,
                                                                .wordWrap = true}));
    label->setWidth(width);
    label->moveTo({std::round(board.x + (board.width - width) / 2), top});
    return label;
}

}  // namespace

ClubAddPointPanel::ClubAddPointPanel() : ClubWindow(&MainClassS::removeClubAddPointPanel, {.board = board}) {}

void ClubAddPointPanel::initialize() {
    ClubWindow::initialize();
    addBoard();
    wrappedText(*this, headerTop, headerWidth, engine::white)->setText(Storage::getValue("IncreasePointExp"));
    addBlueLine(lineLeft, lineTop, lineWidth);
    addPurchase();
    addResult();
    addCloseButton();
    refreshData();
}

Ref<Container> ClubAddPointPanel::addPage() {
    const auto page = add(make<Control>());
    page->resizeTo({ownWidth(), ownHeight()});
    return page;
}

void ClubAddPointPanel::addPurchase() {
    purchase = addPage();
    placed(purchase->add(clubLook::well()), wellPlace);
    heap = purchase->add(make<Image>(getTex(Assets::goldPile1)));
    constexpr Slider::Range places{.minimum = 0, .maximum = std::size(amounts) - 1, .step = 1};
    slider = purchase->add(
        make<FlagSlider>(places, 0, FittedText::Look{.sizes = {27, 22}, .color = clubLook::gold}));
    slider->moveTo(sliderPlace);
    slider->on(Event::change, this, &ClubAddPointPanel::amountChosen);

    buyButton = make<MButtonGreen>(buyPlace.width, buyPlace.height);
    purchase->add(clubLook::place(buyButton, buyPlace, "", buyText));
    buyButton->on(Event::triggered, this, [this] { ClubDatabase::sendBuyPointPacket(chosen(*slider).gold); });
    amountChosen();
}

void ClubAddPointPanel::addResult() {
    result = addPage();
    addPicture(*result, Assets::today, todayPlace);
    gained = FittedText(*result, gainedPlace, {.sizes = {textSize, 18}, .hasShadow = false});
    waiting = wrappedText(*result, waitingTop, waitingWidth, clubLook::soft);
}

void ClubAddPointPanel::amountChosen() {
    const Amount& amount = chosen(*slider);
    heap->setTexture(getTex(amount.heap));
    heap->useNaturalSize();
    heap->fitHeight(amount.height);
    heap->moveTo(
        {std::round(heapMiddle.x - heap->width() / 2), std::round(heapMiddle.y - heap->height() / 2)});
    slider->show(Tools::getThousandNumberedString(amount.gold));
    const double points = std::floor(amount.gold / goldForPoints * C::club_each_25k_gives_point);
    buyButton->setText(Storage::fill("IncreasePoint", {Tools::getThousandNumberedString(points)}));
}

std::string ClubAddPointPanel::waitingText() {
    constexpr double minute = 60'000;
    const double left = ClubDatabase::buyPointButtonWillBeActivatedAtMillis - Tools::getTimeInMillis();
    const auto minutes = static_cast<long long>(std::clamp(left / minute, 0.0, 1e12));
    const std::string minutesOfHour = std::to_string(std::max(1LL, minutes % 60));
    return minutes < 60
               ? Storage::fill("IncreaseAgainInMinutes", {minutesOfHour})
               : Storage::fill("IncreaseAgainInHours", {std::to_string(minutes / 60), minutesOfHour});
}

void ClubAddPointPanel::refreshData() {
    const bool mustWait = ClubDatabase::buyPointButtonWillBeActivatedAtMillis > Tools::getTimeInMillis();
    purchase->setVisible(!mustWait);
    result->setVisible(mustWait);
    if (!mustWait) return;
    gained.show(Storage::fill("IncreaseResult", {std::to_string(ClubDatabase::lastBoughtPointAmount)}));
    waiting->setText(waitingText());
}
