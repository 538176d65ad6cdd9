#include "lobby/QuickGamePanelS.h"

#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "lobby/GirisEkraniS.h"
#include "model/OurPlayer.h"
#include "protocol/Packet.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/FittedText.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonSwitch.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/dialogs/WaitingPanelS.h"
#include "ui/screens/PanelSlots.h"

namespace {

// Design units, from the dialog's corner
constexpr double dialogWidth = 860, side = 40, fieldWidth = dialogWidth - 2 * side;
constexpr double questionMiddle = 124, tiersTop = 150, tiersHeight = 156, botsHeight = 76, gap = 8;
constexpr double tierWidth = fieldWidth / 4, tierMiddle = 42, tierSwitchTop = 80;
constexpr Size goldBoxSize{170, 46};
constexpr double coinSide = 40, coinLeft = 4, amountLeft = 46, amountWidth = 112;
constexpr double robotSide = 60, robotLeft = 64, botsLeft = 140, botsWidth = 540, botsSwitchLeft = 736;
constexpr double buttonsGap = 22, belowButtons = 42, cancelGap = 30;
constexpr Size plainButton{220, 70};
constexpr double waitingTop = 110, waitingHeight = 250;
constexpr Color gold = 0xFFDF01;

/** It takes every touch, but the lobby stays in sight. */
constexpr double veil = 0.03;

constexpr double pauseMillis = 2000;
/** The server's word for "yes" here. */
constexpr int botsAllowed = 3;

double stakeOf(std::size_t tier) {
    const double stakes[] = {C::quick_game_1_gold_amount, C::quick_game_2_gold_amount,
                             C::quick_game_3_gold_amount, C::quick_game_4_gold_amount};
    return stakes[tier];
}
bool canAfford(std::size_t tier) { return OurPlayer::us.point >= stakeOf(tier); }

void notify(const char* before, double amount, const char* behind) {
    LogicClass::mainClass->makeNotificationZoneVisible(
        Storage::getValue(before) + Tools::getThousandNumberedString(amount) + Storage::getValue(behind));
}

bool mayChooseBots() {
    const double winsNeeded = C::client_can_select_quick_game_bots_with_win_count;
    return winsNeeded != -1 && OurPlayer::us.win >= winsNeeded;
}

}  // namespace

QuickGamePanelS::QuickGamePanelS(bool minimizeWhenClickedSearch, bool actAsFirstGamePanel)
    : minimizeWhenClickedSearch(minimizeWhenClickedSearch),
      actAsFirstGamePanel(actAsFirstGamePanel),
      panelOpenedWithBotSelection(mayChooseBots()) {}

void QuickGamePanelS::initialize() {
    FieldDialog::initialize();
    addGround(dialogWidth, Assets::quickGameTR, Assets::quickGameEN);
    const std::size_t head = childCount();
    addTiers();
    if (panelOpenedWithBotSelection) addBots();
    addButtons();
    for (std::size_t part = head; part < childCount(); ++part) form.emplace_back(childAt(part));
    addWaiting();
}

void QuickGamePanelS::addTiers() {
    FittedText(*this, {side, questionMiddle, fieldWidth}, {.sizes = {24, 20}, .hasShadow = false})
        .show(Storage::getValue("SelectGold"));
    addField({side, tiersTop, fieldWidth, tiersHeight});
    const auto chosen = firstChoice();
    for (std::size_t tier = 0; tier < tierCount; ++tier) {
        const double middle = side + tierWidth * (double(tier) + 0.5);
        const Rectangle box = around({middle, tiersTop + tierMiddle}, goldBoxSize);
        addPicture(*this, Assets::goldBkg2, box);
        addPicture(*this, Assets::gold,
                   {box.x + coinLeft, box.y + (box.height - coinSide) / 2, coinSide, coinSide});
        FittedText(*this, {box.x + amountLeft, box.y + box.height / 2, amountWidth},
                   {.sizes = {24, 20, 16}, .color = gold})
            .show(Tools::getThousandNumberedString(stakeOf(tier)));
        tierSwitches[tier] = addCheckBox({middle - checkBoxSide / 2, tiersTop + tierSwitchTop}, chosen[tier]);
        tierSwitches[tier]->on(Event::triggered, this, [this, tier] { tierTapped(tier); });
    }
}

std::array<bool, QuickGamePanelS::tierCount> QuickGamePanelS::firstChoice() const {
    // Who hasn't chosen yet plays for a part of their gold only.
    const auto isPlayed = [](std::size_t tier, bool isRichEnough) {
        return memory.tiers[tier] ? *memory.tiers[tier] && canAfford(tier) : isRichEnough;
    };
    std::array<bool, tierCount> chosen{};
    chosen[3] = isPlayed(3, OurPlayer::us.point >= 2 * stakeOf(3));
    chosen[2] = isPlayed(2, OurPlayer::us.point >= 2 * stakeOf(2));
    chosen[1] = isPlayed(1, OurPlayer::us.point > 2 * stakeOf(1));
    const bool isHigher = chosen[1] || chosen[2] || chosen[3];
    chosen[0] = canAfford(0) && (!isHigher || memory.tiers[0].value_or(true));
    if (actAsFirstGamePanel) chosen[1] = chosen[2] = chosen[3] = false;
    return chosen;
}

/** The box has already changed. */
void QuickGamePanelS::tierTapped(std::size_t tier) {
    if (!tierSwitches[tier]->isSwitched() || canAfford(tier)) return;
    tierSwitches[tier]->setSwitchedState(false);
    notify("GoldFailPart1", stakeOf(tier), "GoldFailPart2");
}

void QuickGamePanelS::addBots() {
    const double top = tiersTop + tiersHeight + gap;
    addField({side, top, fieldWidth, botsHeight});
    addPicture(*this, Assets::BotGold, {robotLeft, top + (botsHeight - robotSide) / 2, robotSide, robotSide});
    FittedText(*this, {botsLeft, top + botsHeight / 2, botsWidth},
               {.sizes = {24, 20}, .align = TextAlign::left, .hasShadow = false})
        .show(Storage::getValue("BotsExp"));
    const bool isNewcomer = OurPlayer::us.win < C::quick_game_bot_selection_initially_unselected_at_win;
    switchBots = addCheckBox({botsSwitchLeft, top + (botsHeight - checkBoxSide) / 2},
                             memory.bots.value_or(isNewcomer));
}

void QuickGamePanelS::addButtons() {
    const double fieldsEnd = tiersTop + tiersHeight + (panelOpenedWithBotSelection ? gap + botsHeight : 0);
    const double top = fieldsEnd + buttonsGap;
    const double left = (dialogWidth - plainButton.width - cancelGap - mainButtonSize.width) / 2;
    const auto cancel = make<MButtonBlue>(plainButton.width, plainButton.height);
    cancel->setText(Storage::getValue("Cancel"));
    add(cancel)->moveTo(inWholeUnits(Point{left, top + (mainButtonSize.height - plainButton.height) / 2}));
    cancel->on(Event::triggered, this, &QuickGamePanelS::ekraniKapat);
    addMainButton({left + plainButton.width + cancelGap, top}, Storage::getValue("FindG"))
        ->on(Event::triggered, this, &QuickGamePanelS::createButton_click);
    finish(top + mainButtonSize.height + belowButtons);
}

void QuickGamePanelS::addWaiting() {
    contentHolder2 = add(make<Container>());
    contentHolder2->setVisible(false);
    waiting = contentHolder2->add(make<WaitingPanelS>(false, false, ""));
    waiting->setY(Start::sV(waitingTop));
    const double top = height() - Start::sV(belowButtons + plainButton.height);
    const auto addButton = [&](const Ref<MButton>& button, const char* text, double left, auto click) {
        button->setText(Storage::getValue(text));
        contentHolder2->add(button)->moveTo({Start::sV(left), top});
        button->on(Event::triggered, this, click);
    };
    const double left = dialogWidth / 2 - plainButton.width - cancelGap / 2;
    addButton(make<MButtonBlue>(plainButton.width, plainButton.height), "Wait", left,
              &QuickGamePanelS::minimizeButton_clicked);
    addButton(make<MButtonRed>(plainButton.width, plainButton.height), "CancelSearch",
              left + plainButton.width + cancelGap, &QuickGamePanelS::ekraniKapat);
}

void QuickGamePanelS::resizeNow(double stageWidth, double stageHeight) {
    MStaticPlumo::createDarkGlow(Ref<Control>(this), true, veil);
    FieldDialog::resizeNow(stageWidth, stageHeight);
    waiting->resizeNow(ownWidth(), Start::sV(waitingHeight));
}

// Searching
// --------------------------------------------------------------------------------------------

void QuickGamePanelS::createButton_click() {
    if (Tools::getTimeInMillis() - lastRequestTime <= pauseMillis) return;
    std::array<bool, tierCount> chosen{};
    for (std::size_t tier = 0; tier < tierCount; ++tier) chosen[tier] = tierSwitches[tier]->isSwitched();
    if (std::ranges::find(chosen, true) == chosen.end()) {
        if (!canAfford(0))
            return LogicClass::mainClass->makeNotificationZoneVisible(Storage::getValue("QuickGameNone"));
        chosen[0] = true;
        notify("Gold1SearchingPart1", stakeOf(0), "Gold1SearchingPart2");
    }
    search(chosen);
}

void QuickGamePanelS::search(const std::array<bool, tierCount>& chosen) {
    const bool withBots = !switchBots || switchBots->isSwitched();
    memory.bots = withBots;
    std::ranges::copy(chosen, memory.tiers.begin());
    lastRequestTime = Tools::getTimeInMillis();
    showWaiting();

    Packet request(C::packetCodeQuickGame);
    request.putByte(1);
    for (const bool tier : chosen) request.putByte(tier);
    request.putByte(withBots ? botsAllowed : 0);
    Start::logicClass->sendPacketToHost(request);
    LogicClass::mainClass->panels().tell(&GirisEkraniS::startAnimationsNowQuickGameButton);
    OurPlayer::waitingToJoinQuickGame = true;
    if (minimizeWhenClickedSearch) setVisible(false);
}

void QuickGamePanelS::showWaiting() {
    for (const Ref<Node>& part : form) part->setVisible(false);
    contentHolder2->setVisible(true);
    waiting->setTextToWrite(
        Storage::getValue(actAsFirstGamePanel ? "FindingNewPlayerAutoFirstGame" : "FindingNewPlayer"));
    waiting->startAnimationsNow();
}

void QuickGamePanelS::ekraniKapat() {
    if (contentHolder2->isVisible()) {
        Packet request(C::packetCodeQuickGame);
        request.putByte(0);
        Start::logicClass->sendPacketToHost(request);
    }
    LogicClass::mainClass->removeQuickGamePanel();
}
