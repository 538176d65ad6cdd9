/*
 * Lays out the quests of the day as rows with a countdown below them, and asks the server for a
 * reward or for a new day. The quests come from OurPlayer or from the demo values and take the
 * same path from there. Collecting only sends a request and leaves the rows as they are; the new
 * state arrives from the server. The times of the last requests are static, so they outlive the
 * panel and still hold back repeated requests after it has been built anew.
 */
#include "events/quests/DailyRewardPanelS.h"

#include "events/Countdown.h"
#include "events/quests/DailyQuests.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "protocol/Packet.h"
#include "settings/PersistentData.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// Design units
constexpr Rectangle board{205, 50, 870, 668};
constexpr Point middle{640, 60};
constexpr double dimming = 0.85;
constexpr double titleHeight = 92;
// In the new look the six rows start at 135 and end at 135 + 6 * 75 = 585, above the countdown at
// 621. In the older look they end at 630, above the countdown at 660.
constexpr double firstSlot = 135, firstSlotOfOlderLook = 180, slotHeight = 75, slotMiddle = 38;
constexpr double headingMiddle = 103, headingLine = 138;
constexpr Size headingMark{340, 5};
// y is measured from the top of a quest's row.
constexpr Rectangle litField{237, 3, 806, 69}, pieceOfSlot{263, 9, 44, 58};
constexpr double textLeft = 323, textWidth = 460;
constexpr Size collectButton{233, 55};
constexpr double collectLeft = 794, collectTop = 10, besideCoin = 22;
constexpr Rectangle line{250, 73, 780, 5};
constexpr double lineAlpha = 0.5, lightAlpha = 0.7;
constexpr Size tickSize{38, 40}, coinSize{38, 39};
constexpr double takenLeft = 824, takenTextLeft = 870, takenTextWidth = 160;
// The parts of the countdown stand side by side: the words end at 608, the clock spans 614 to 654,
// and the time starts at 664.
constexpr double timeMiddle = 621, clockSide = 40, clockLeft = 614, timeLeft = 664, timeWidth = 300;
constexpr double remainingRight = 608, remainingWidth = 300;
constexpr double timeMiddleOfOlderLook = 660;
constexpr Rectangle closePlace{1013, 58, 60, 60};

constexpr Color lightBlue = 0x3B7CE0, doneGreen = 0xA6F2B4, paleBlue = 0xC9D8F5, gray = 0xD5DBE5;
constexpr int amountFont = 14;

// Milliseconds: 30 seconds between two requests for the same quest, 20 minutes between two
// requests for a new day.
constexpr double collectPause = 30'000, newDayPause = 1'200'000;

constexpr int demoGames = 13;
constexpr std::array demoTaken{true, false, false, false, false, false};
// 14 hours, 31 minutes and 12 seconds.
constexpr double demoMillisLeft = 52'272'000;

/** The picture beside a quest: a tile or a card, depending on the game. It is turned face up when the quest
 * is reached. */
const engine::TextureRef& pieceOf(bool isReached) {
    if (Start::isOkey || Start::is101) return isReached ? Assets::tileOkey : Assets::tileEmpty;
    return isReached ? Assets::questCard : Assets::questBack;
}

std::string amount(double gold) { return Tools::getThousandNumberedString(gold); }

}  // namespace

void DailyRewardPanelS::initialize() {
    begin(dimming);
    addPicture(*this, Assets::popup, board);
    addHeading();
    const auto quests = useDemoData ? dailyQuests(demoGames, demoTaken)
                                    : dailyQuests(OurPlayer::dailyPlayAmount, OurPlayer::dailyRewarded);
    double top = C::useMainScreenV2 ? firstSlot : firstSlotOfOlderLook;
    // If only quest 2 is waiting, row 2 gets the light, rows 1 and 2 get no line, and rows 0, 3
    // and 4 do. The last row never has a line.
    for (std::size_t i = 0; i < quests.size(); ++i, top += slotHeight) {
        // A line separates two quests. A quest whose reward can be collected needs no line, because it has a
        // light background.
        if (quests[i].isWaiting())
            addLight(top);
        else if (i + 1 < quests.size() && !quests[i + 1].isWaiting())
            addPicture(*this, Assets::splitLineBlue, {line.x, top + line.y, line.width, line.height})
                ->setAlpha(C::useMainScreenV2 ? lineAlpha : 1);
        // The row is added after its light, so that its picture, text and button lie in front of
        // it.
        addQuest(int(i), quests[i], top);
    }
    addCountdown();
    addWayOut(closePlace, Assets::close_up, Assets::close_down, [](MainClassS& screens) {
        screens.removeDailyRewardPanel();
        PersistentData::reportUse(Usage::DailyRewardCloseClickAmount);
    });
}

void DailyRewardPanelS::addHeading() {
    if (C::useMainScreenV2) {
        const auto title = add(make<Image>(getTex(inOurLanguage(Assets::Quests_TR, Assets::Quests_EN))));
        // The height has to be set first, because the next step centres the title by its resulting
        // width.
        title->fitHeight(titleHeight);
        title->moveTo({std::round(middle.x - title->width() / 2), middle.y - titleHeight / 2});
        return;
    }
    FittedText(*this, {board.x, headingMiddle, board.width}, {.sizes = {28}})
        .show(Storage::getValue("GainAsPlay"));
    addPicture(*this, Assets::seperator, around({middle.x, headingLine}, headingMark));
    // This line ends where the first row begins, at 180. The lines between the rows come from
    // initialize().
    addPicture(*this, Assets::splitLineBlue,
               {line.x, firstSlotOfOlderLook - line.height, line.width, line.height});
}

void DailyRewardPanelS::addLight(double top) {
    const auto light = addPicture(*this, Assets::secondBkgWideHighlight,
                                  {litField.x, top + litField.y, litField.width, litField.height});
    light->setColor(lightBlue);
    light->setAlpha(lightAlpha);
}

void DailyRewardPanelS::addQuest(int index, const DailyQuest& quest, double top) {
    addPicture(*this, pieceOf(quest.isReached),
               {pieceOfSlot.x, top + pieceOfSlot.y, pieceOfSlot.width, pieceOfSlot.height});
    FittedText(*this, {textLeft, top + slotMiddle, textWidth}, {.sizes = {22}, .align = TextAlign::left})
        .show(quest.text);
    // A collected quest gets a picture and a text in place of the button.
    if (quest.isTaken) return addTaken(quest, top + slotMiddle);

    const auto button = make<MButton>(collectButton.width, collectButton.height);
    button->setLabelFontSize(amountFont);
    button->setLabelColor(quest.isReached ? engine::white : gray);
    button->setLabelHorizontalCenter(besideCoin);
    button->setText(amount(quest.gold));
    add(button);
    button->moveTo({collectLeft, top + collectTop});
    // A quest that isn't reached has the same gray picture for both states, so its button doesn't
    // change when it is pressed.
    button->setPictures(quest.isReached ? Assets::buttonBlueGold : Assets::buttonGrayGold,
                        quest.isReached ? Assets::buttonBlue2Gold : Assets::buttonGrayGold);
    button->setDisabled(!quest.isReached);
    // The handler keeps the index and not the quest, because the quest belongs to a local array of
    // initialize() that is gone by the time of a tap.
    button->on(Event::triggered, this, [this, index] { collect(index); });
}

// The middle is already a place on the panel, not in the row. For the first row of the new look it
// is 135 + 38 = 173, so the tick, which is 40 high, starts at 153.
void DailyRewardPanelS::addTaken(const DailyQuest& quest, double middleOfSlot) {
    const bool isNew = C::useMainScreenV2;
    const Size size = isNew ? tickSize : coinSize;
    addPicture(*this, isNew ? Assets::check : Assets::gold,
               {takenLeft, middleOfSlot - size.height / 2, size.width, size.height});
    FittedText(*this, {takenTextLeft, middleOfSlot, takenTextWidth},
               {.sizes = {22, 17}, .color = doneGreen, .align = TextAlign::left})
        .show(isNew ? Storage::getValue("Completed") : Storage::fill("GoldCollected", {amount(quest.gold)}));
}

// The search starts at quest 1, because quest 0 is reached without playing and would otherwise
// count on every day until it is collected. The answer comes from the real progress, even while a
// panel shows demo data.
bool DailyRewardPanelS::isThereActionWeCanMake() {
    const auto quests = dailyQuests(OurPlayer::dailyPlayAmount, OurPlayer::dailyRewarded);
    return C::is_daily_quests_enabled &&
           std::any_of(quests.begin() + 1, quests.end(), [](const auto& quest) { return quest.isWaiting(); });
}

// Each quest has its own pause, so collecting one doesn't delay another. The index must lie
// between 0 and 5.
void DailyRewardPanelS::collect(int quest) {
    double& lastTime = lastQuestSendTimes[std::size_t(quest)];
    const double now = Tools::getTimeInMillis();
    if (now - lastTime <= collectPause) return;
    // The time is noted before the packet is sent, so a request that gets no answer also has to
    // wait out the pause.
    lastTime = now;
    Packet request(C::packetCodeDailyQuest);
    // Both requests of this panel use the same packet code and differ in the first byte: 1 is
    // followed by the index of the quest, 2 stands alone and asks for a new day.
    request.putByte(1);
    request.putByte(quest);
    Start::logicClass->sendPacketToHost(request);
}

// The pause prevents a loop: if the server's answer still had an end time in the past, the panel
// created for it would send the next request at once.
void DailyRewardPanelS::requestNewDay() {
    const double now = Tools::getTimeInMillis();
    if (now - lastMidnightRefreshRequestTime <= newDayPause) return;
    lastMidnightRefreshRequestTime = now;
    Packet request(C::packetCodeDailyQuest);
    request.putByte(2);
    Start::logicClass->sendPacketToHost(request);
}

void DailyRewardPanelS::addCountdown() {
    const double now = Tools::getTimeInMillis();
    // The demo end always lies ahead, so a demo panel doesn't ask for a new day.
    endTimeMillis = useDemoData ? now + demoMillisLeft : OurPlayer::dailyQuestsEndMillis;
    if (now > endTimeMillis) requestNewDay();

    if (C::useMainScreenV2) {
        FittedText(*this, {remainingRight - remainingWidth, timeMiddle, remainingWidth},
                   {.sizes = {22}, .color = paleBlue, .align = TextAlign::right})
            .show(Storage::getValue("Remaining"));
        addPicture(*this, Assets::clock, {clockLeft, timeMiddle - clockSide / 2, clockSide, clockSide});
        timeLabel =
            FittedText(*this, {timeLeft, timeMiddle, timeWidth}, {.sizes = {22}, .align = TextAlign::left});
    } else {
        timeLabel = FittedText(*this, {board.x, timeMiddleOfOlderLook, board.width}, {.sizes = {22}});
    }
    // Fills the label right away instead of leaving it to the timer.
    refreshCountdown();
    every(this, 1, [this] { refreshCountdown(); });
}

void DailyRewardPanelS::refreshCountdown() {
    // The remaining time is computed from the fixed end each time, so a late tick of the timer
    // doesn't make the countdown drift. With 4 hours, 5 minutes and 9 seconds left, the new look
    // shows "04 : 05 : 09", while the older one puts the plain numbers into a sentence.
    const auto [hours, minutes, seconds] = Countdown::of(endTimeMillis - Tools::getTimeInMillis());
    if (C::useMainScreenV2)
        return timeLabel.show(Tools::getTwoDigitText(hours) + " : " + Tools::getTwoDigitText(minutes) +
                              " : " + Tools::getTwoDigitText(seconds));
    timeLabel.show(Storage::fill("RemainingTime",
                                 {std::to_string(hours), std::to_string(minutes), std::to_string(seconds)}));
}
