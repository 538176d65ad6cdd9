#include "events/logincalendar/LoginRewardPanel.h"

#include "events/logincalendar/LoginRewardPanelSlot.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "protocol/Packet.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/FittedText.h"
#include "ui/buttons/MButton.h"

namespace {

// Places and sizes are in design units. `dimming` and `dimmingOfOlderLook` are opacities of the dark layer
// behind the panel.
constexpr double dimming = 0.03, dimmingOfOlderLook = 0.85;
constexpr Rectangle board{21, 3, 1237, 714}, olderBoard{90, 70, 1100, 620};
constexpr Rectangle titleBox{494.5, 105, 291, 75}, titleLight{490.5, 101, 299, 83}, leaf{512, 114, 52, 56};
constexpr FittedText::Place title{568, 142, 208};
constexpr double titleLightAlpha = 0.75;
constexpr double ribbonTop = 35;
constexpr double middle = 640, daysTop = 213, daysTopOfOlderLook = 160;
constexpr double gap = 5, gapOfOlderLook = 20;
constexpr int daysInRow = 7, daysInRowOfOlderLook = 4;
constexpr Size question{40, 40};
constexpr double hintMiddle = 605, hintGap = 10, hintWidth = 780;
constexpr Rectangle claimPlace{525, 508, 230, 70}, claimPlaceOfOlderLook{540, 650, 200, 55};
constexpr Rectangle closePlace{1170, 32, 60, 60}, closePlaceOfOlderLook{1128, 54, 76, 64};
constexpr int fontOfOlderLook = 12;
constexpr Color paleBlue = 0xC9D8F5;

constexpr double claimPause = 15'000, statePause = 20'000;

void sendRequest(int subCode) {
    Packet request(C::packetCodeLoginRewardEvent);
    request.putByte(subCode);
    Start::logicClass->sendPacketToHost(request);
}

std::string nameOfDay(int day) {
    const int today = LoginRewardPanel::calendar.today();
    if (day == today) return Storage::getValue("Today");
    if (day == today + 1) return Storage::getValue("Tomorrow");
    return Storage::fill("DayNumber", {std::to_string(day)});
}

}  // namespace

bool LoginRewardPanel::canClaimNow() {
    return C::login_reward_event_enabled && calendar.claimable != LoginCalendar::noDay;
}

void LoginRewardPanel::initialize() {
    begin(C::useMainScreenV2 ? dimming : dimmingOfOlderLook);
    C::useMainScreenV2 ? addBoard() : addOlderBoard();
    addDays();
    requestState();
    addClaimButton();
}

void LoginRewardPanel::addBoard() {
    addPicture(*this, Assets::Banner2, board);
    addPicture(*this, Assets::grayAreaHighlight13, titleLight)->setAlpha(titleLightAlpha);
    addPicture(*this, Assets::grayArea13, titleBox);
    addPicture(*this, Assets::calendar, leaf);
    FittedText(*this, title, {.sizes = {25, 20}}).show(Storage::getValue("LoginRewards"));
    addWayOut(closePlace, Assets::close_up, Assets::close_down, &MainClassS::removeLoginRewardPanel);
}

void LoginRewardPanel::addOlderBoard() {
    addPicture(*this, Assets::EndingBkg, olderBoard);
    addRibbon(ribbonTop, Storage::getValue("DailyLoginReward"));
    addHint();
    addWayOut(closePlaceOfOlderLook, Assets::close_up, Assets::close_down,
              &MainClassS::removeLoginRewardPanel);
}

/** Adds an explanation below the days, with a question mark in front of it. Both together are centred. */
void LoginRewardPanel::addHint() {
    FittedText text(*this, {0, hintMiddle, hintWidth},
                    {.sizes = {17}, .color = paleBlue, .align = TextAlign::left});
    text.show(Storage::getValue("LoginRewardExp1"));
    const double left = std::round(middle - (question.width + hintGap + text.textWidth()) / 2);
    text.moveTo(left + question.width + hintGap, hintMiddle);
    addPicture(*this, Assets::question3, around({left + question.width / 2, hintMiddle}, question));
}

void LoginRewardPanel::addDays() {
    const bool isNew = C::useMainScreenV2;
    const double top = isNew ? daysTop : daysTopOfOlderLook;
    const double between = isNew ? gap : gapOfOlderLook;
    const int inRow = isNew ? daysInRow : daysInRowOfOlderLook;
    const Size size = LoginRewardPanelSlot::size();
    const int days = int(calendar.rewards.size());
    for (int i = 0; i < days; ++i) {
        const int day = i + 1;
        const auto& reward = calendar.rewards[std::size_t(i)];
        const auto slot =
            add(make<LoginRewardPanelSlot>(LoginRewardPanelSlot::Day{.name = nameOfDay(day),
                                                                     .gold = reward.gold,
                                                                     .experience = reward.experience,
                                                                     .isReceived = calendar.isReceived(day),
                                                                     .isToday = day == calendar.today()}));
        const int row = i / inRow, daysBeside = std::min(inRow, days - row * inRow);
        const double rowWidth = (size.width + between) * daysBeside - between;
        slot->moveTo(inWholeUnits(Point{middle - rowWidth / 2 + (size.width + between) * (i % inRow),
                                        top + (size.height + between) * row}));
    }
}

void LoginRewardPanel::addClaimButton() {
    if (calendar.claimable == LoginCalendar::noDay) return;
    Ref<MButton> button;
    if (C::useMainScreenV2) {
        button = addBlueButton(claimPlace, Storage::getValue("ReceiveReward3"));
    } else {
        const Rectangle& place = claimPlaceOfOlderLook;
        button = make<MButton>(place.width, place.height);
        button->setLabelFontSize(fontOfOlderLook);
        add(button);
        button->setPictures(Assets::goldButton_up, Assets::goldButton_down);
        button->setText(Storage::getValue("ReceiveReward"));
        button->moveTo(place.corner());
    }
    button->on(Event::triggered, this, [] { claim(); });
}

void LoginRewardPanel::requestState() {
    const double now = Tools::getTimeInMillis();
    if (now - lastMidnightRefreshRequestTime <= statePause) return;
    lastMidnightRefreshRequestTime = now;
    sendRequest(2);
}

void LoginRewardPanel::claim() {
    const double now = Tools::getTimeInMillis();
    if (now - lastReceiveClickTime <= claimPause) return;
    lastReceiveClickTime = now;
    sendRequest(1);
}
