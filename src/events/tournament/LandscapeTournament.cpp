/*
 * Lets the player choose among three kinds of tournament, and then shows a waiting room with the
 * amounts of players, their list and a chat. Both views are layers that are built at the start,
 * and showWaiting() switches from the first to the second. The switches on the cards hold the
 * current choice, which writeWish() puts into a request and keeps in `lastChoice` for the next
 * time. The list of players is also the register for the chat: a message is shown only if its
 * sender is found there, so joining and leaving must keep it up to date.
 */
#include "events/tournament/LandscapeTournament.h"

#include "engine/text/Utf8.h"
#include "events/EventPanel.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "model/TableChatStringManager.h"
#include "protocol/Packet.h"
#include "saloon/MItemRendererOkeyViewPlayer.h"
#include "settings/PersistentData.h"
#include "social/BlockedPlayerChangeNotifier.h"
#include "texts/Storage.h"
#include "ui/GoldAmount.h"
#include "ui/MStaticPlumo.h"
#include "ui/MTextArea.h"
#include "ui/buttons/MButtonSwitch.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// Design units, from the panel's corner
constexpr Size panelSize{920, 620};
constexpr double titleHeight = 69;
constexpr FittedText::Place headingPlace{20, 74, panelSize.width - 40};
// The cards start at 42, 335.3 and 628.6. The last one ends at 877.9, so the margins on both sides
// are about 42 units.
constexpr double firstCard = 42, cardStep = 293.3, cardTop = 118;
constexpr Size cardSize{249.3, 356.7}, footSize{220, 69};
constexpr double footTop = 518, leftFoot = 80, rightFoot = 620;
constexpr int footTextSize = 15, sendTextSize = 14;
constexpr Rectangle cupsPlace{34, 43, 467, 92}, chatPlace{34, 153, 467, 252}, inputPlace{34, 423, 270, 60},
    playersPlace{566, 38, 320, 455};
constexpr Point sendPlace{318, 423};
constexpr Size sendSize{183, 60};
// The cups start at 48, 198 and 348. The amount beside the first one reaches from 118 to 190,
// which leaves 8 units before the next cup.
constexpr double firstCup = 48, cupStep = 150, cupTop = 57, cupSide = 64;
constexpr double besideCup = 70, amountMiddle = 90, amountWidth = 72;
// Design units, from the corner of the card that shows a tournament
constexpr double feeLeft = 22, playersLeft = 131, factWidth = 98, captionMiddle = 174, valueMiddle = 199;
constexpr FittedText::Place rewardCaption{20, 257, cardSize.width - 40};
constexpr Point rewardMiddle{cardSize.width / 2, 291};

constexpr int chatRequest = 6;
/** A message may have this many letters more than the limit, because some keyboards complete the last word by
 * themselves. Only a longer one is cut. */
constexpr int tolerance = 5;

// The pictures are references, so a Tier copies no texture. The numbers are kept as double and
// have to be converted before they are written as whole numbers.
struct Tier {
    const engine::TextureRef &card, &cup;
    double fee, playerAmount, reward;
};

Tier tierOf(std::size_t tier) {
    // The table is built on each call from the current values in C. The numbers in the names of
    // the card pictures run against the order of the tiers, while those of the cups follow it.
    // `tier` isn't checked and must be below 3.
    const Tier tiers[] = {{Assets::tournament3, Assets::cup1, C::tournament_1_gold_amount,
                           C::tournament_1_total_player_amount, C::tournament_1_win_reward},
                          {Assets::tournament2, Assets::cup2, C::tournament_2_gold_amount,
                           C::tournament_2_total_player_amount, C::tournament_2_win_reward},
                          {Assets::tournament1, Assets::cup3, C::tournament_3_gold_amount,
                           C::tournament_3_total_player_amount, C::tournament_3_win_reward}};
    return tiers[tier];
}

bool canAfford(std::size_t tier) { return OurPlayer::us.point >= tierOf(tier).fee; }

/** Whether a kind of tournament is already chosen when the panel opens. Before our first tournament, every
 * kind that we can pay for is chosen. For the first two kinds, we must also have some gold left after
 * paying the fee. */
bool isChosenAtFirst(std::size_t tier, const std::optional<bool>& lastChoice) {
    // An earlier choice is kept only while we can still pay for it. Without one, a player who has
    // exactly the fee starts with the third kind chosen but not with the first two, although a tap
    // can still choose them.
    if (lastChoice) return *lastChoice && canAfford(tier);
    return tier == 2 ? canAfford(tier) : OurPlayer::us.point > tierOf(tier).fee;
}

template <class Button>
Ref<MButton> addFoot(Container& to, const char* key, double x) {
    const auto button = make<Button>(footSize.width, footSize.height);
    button->setLabelFontSize(footTextSize);
    button->setText(Storage::getValue(key));
    to.add(button)->moveTo({x, footTop});
    return button;
}

}  // namespace

void LandscapeTournament::initialize() {
    setNewSize(panelSize);
    addPicture(*this, Assets::popup, {0, 0, panelSize.width, panelSize.height});
    addCentred(*this, inOurLanguage(Assets::tournamentTR, Assets::tournamentEN), {panelSize.width / 2, 0},
               titleHeight);
    choice = addLayer(*this);
    waitingRoom = addLayer(*this);
    waitingRoom->setVisible(false);
    addChoice();
    addWaitingRoom();
    // refreshPanel() writes to the labels on the cards and to those beside the cups, so both
    // layers must be complete before it is called.
    refreshPanel();
    TournamentPanelS::initialize();
}

// ---- The choice of a tournament

void LandscapeTournament::addChoice() {
    write(*choice, headingPlace, {.sizes = {22, 18}}, Storage::getValue("SelectTour"));
    for (std::size_t tier = 0; tier < tierCount; ++tier) addTier(tier);
    addFoot<MButtonGreen>(*choice, "Join", leftFoot)
        ->on(Event::triggered, this, &TournamentPanelS::createButton_click);
    const auto cancel = addFoot<MButtonBlue>(*choice, "Cancel", rightFoot);
    cancel->setName("close");
    cancel->on(Event::triggered, this, [this] { close(); });
}

void LandscapeTournament::addTier(std::size_t number) {
    const Tier tier = tierOf(number);
    const auto card = choice->add(make<MButtonSwitch>(cardSize.width, cardSize.height, false));
    card->moveTo(inWholeUnits(Point{firstCard + double(number) * cardStep, cardTop}));
    // Both states of the switch have the same picture. What shows the player that a card is chosen
    // is the separate frame in `selections`.
    card->setPictures(tier.card, tier.card);
    card->setSwitchedBackground(make<Image>(getTex(tier.card)));
    card->setName("tournament " + std::to_string(number + 1));
    card->on(Event::triggered, this, [this, number] { tierTapped(number); });
    tiers[number] = card;

    // Writes the fixed caption and returns the empty label under it. The fee is written once, but
    // the label for the players is kept, because refreshPanel() changes it.
    const auto addFact = [&card](double left, const char* key) {
        write(*card, {left, captionMiddle, factWidth}, {.sizes = {15, 12}, .color = paleText},
              Storage::getValue(key));
        return FittedText(*card, {left, valueMiddle, factWidth}, {.sizes = {20, 14}});
    };
    addFact(feeLeft, "EntryFee").show(Tools::getThousandNumberedString(tier.fee));
    amountsOnCards[number] = addFact(playersLeft, "Pla");
    write(*card, rewardCaption, {.sizes = {17}, .color = paleText}, Storage::getValue("Reward"));
    GoldAmount reward(*card, {}, {.sizes = {26, 18}, .coin = 34, .gap = 8, .width = 160});
    reward.show(Tools::getThousandNumberedString(tier.reward));
    reward.centreOn(rewardMiddle);
    // The frame covers the whole card and is added after the card's other parts, so it lies above
    // them. It must ignore touches, or it would catch the taps that are meant for the card.
    selections[number] = addPicture(*card, Assets::tournamentSelect, {0, 0, cardSize.width, cardSize.height});
    selections[number]->setTouchable(false);
    // select() uses the switch and the frame, so both must already be stored under this number.
    select(number, isChosenAtFirst(number, lastChoice[number]));
}

// Every change of a choice goes through here, so that the switch and the frame agree. It doesn't
// check the gold, which is the caller's task.
void LandscapeTournament::select(std::size_t tier, bool isSelected) {
    tiers[tier]->setSwitchedState(isSelected);
    selections[tier]->setVisible(isSelected);
}

void LandscapeTournament::tierTapped(std::size_t tier) {
    const bool isSelected = tiers[tier]->isSwitched();
    // The state read above counts as the one before the tap. Giving up a tournament is always
    // possible, but choosing one needs enough gold. If there isn't enough, the card stays as it
    // was and the message names the fee.
    if (isSelected || canAfford(tier)) return select(tier, !isSelected);
    screens().makeNotificationZoneVisible(
        Storage::fill("GoldFail", {Tools::getThousandNumberedString(tierOf(tier).fee)}));
}

// Adds one byte per kind to the request, in the order of the tiers: if the first and the third are
// chosen, these are 1, 0, 1. If none is chosen, it returns false after a message, and neither the
// request nor `lastChoice` has changed.
bool LandscapeTournament::writeWish(Packet& request) {
    if (std::ranges::none_of(tiers, [](const auto& tier) { return tier->isSwitched(); })) {
        screens().makeNotificationZoneVisible(Storage::getValue("TournamentNone"));
        return false;
    }
    for (std::size_t tier = 0; tier < tierCount; ++tier) {
        lastChoice[tier] = tiers[tier]->isSwitched();
        request.putByte(*lastChoice[tier]);
    }
    return true;
}

void LandscapeTournament::refreshPanel() {
    for (std::size_t tier = 0; tier < tierCount; ++tier) {
        // With 3 players waiting for a tournament of 8, this gives "3/8". Without the conversion
        // to int, the double would be written as "8.000000".
        const std::string amount = std::to_string(TournamentRoom::waitingAmounts[tier]) + "/" +
                                   std::to_string(static_cast<int>(tierOf(tier).playerAmount));
        amountsOnCards[tier].show(amount);
        amountsAtCups[tier].show(amount);
    }
}

// ---- The waiting room

void LandscapeTournament::showWaiting() {
    // The waiting room already exists while it is hidden, so its amounts, players and chat can be
    // filled before it is shown.
    choice->setVisible(false);
    waitingRoom->setVisible(true);
}

void LandscapeTournament::addWaitingRoom() {
    addPicture(*waitingRoom, Assets::ConsBkg8, cupsPlace);
    for (std::size_t tier = 0; tier < tierCount; ++tier) {
        const double left = firstCup + double(tier) * cupStep;
        addPicture(*waitingRoom, tierOf(tier).cup, {left, cupTop, cupSide, cupSide});
        amountsAtCups[tier] = FittedText(*waitingRoom, {left + besideCup, amountMiddle, amountWidth},
                                         {.sizes = {24, 16}, .align = TextAlign::left});
    }
    addChat();
    addPlayers();
    const auto wait = addFoot<MButtonBlue>(*waitingRoom, "Wait", leftFoot);
    wait->setName("close waiting room");
    wait->on(Event::triggered, this, [this] { hide(); });
    addFoot<MButtonRed>(*waitingRoom, "CancelSearch", rightFoot)->on(Event::triggered, this, [this] {
        close();
    });
}

void LandscapeTournament::addChat() {
    addPicture(*waitingRoom, Assets::Textbkg, chatPlace);
    chat = waitingRoom->add(make<MTextArea>());
    chat->moveTo({chatPlace.x + 10, chatPlace.y + 4});
    chat->resizeNow(chatPlace.width - 20, chatPlace.height - 8);

    chatInput =
        placed(waitingRoom->add(MStaticPlumo::getTextInput(inputPlace.width, inputPlace.height)), inputPlace);
    // The field has the limit too, but send() checks the length again, since some keyboards can
    // exceed it.
    chatInput->setMaxChars(C::privateChatPanelTextInputMaxChars);
    // The Enter key and the button below share one handler, so the length and empty text are
    // treated alike for both.
    chatInput->on(Event::enter, this, &LandscapeTournament::send);
    const auto button = make<MButtonGreen>(sendSize.width, sendSize.height);
    button->setLabelFontSize(sendTextSize);
    button->setText(Storage::getValue("Send"));
    waitingRoom->add(button)->moveTo(sendPlace);
    button->on(Event::triggered, this, &LandscapeTournament::send);
}

void LandscapeTournament::addPlayers() {
    playersList = waitingRoom->add(MStaticPlumo::getListWithoutFactory());
    placeRows(playersList, playersPlace);
    playersList->setLayout(VerticalLayout{.gap = 5, .paddings = {.top = 5, .bottom = 5}});
    using Row = MItemRendererOkeyViewPlayer;
    playersList->setRowFactory([] { return Ref<ListRow>(make<Row>(Row::Use::tournament)); });
    playersList->on(Event::longPress, this, [](Event& event) {
        // The event may come from something other than a row, and a row may have no player. In
        // both cases the long press does nothing.
        const auto* row = event.from<ListRow>();
        if (const auto player = row ? row->data<Player>() : nullptr)
            screens().kisiBilgiEkraniniGoster(player);
    });
}

// Finds a player's position in the list by `playerIndex`, or returns -1. Each entry is used as a
// Player without a check, so nothing else may be put into this collection. Positions change when
// somebody leaves, so a result must not be kept for later.
int LandscapeTournament::placeOf(int playerIndex) const {
    const Collection& players = playersList->collection();
    for (std::size_t place = 0; place < players.length(); ++place)
        if (players.at(place).as<Player>()->playerIndex == playerIndex) return static_cast<int>(place);
    return -1;
}

// Empties the list and the chat together, so no message remains from players who are no longer
// listed. The chat then starts with the text about waiting.
void LandscapeTournament::clearPlayersList() {
    playersList->collection().removeAll();
    chat->clearText();
    chat->addText(Storage::getValue("WaitTour"));
}

void LandscapeTournament::playerJoined(const std::shared_ptr<Player>& player) {
    // If the player is already in the list, the server has sent new data, which replaces the old.
    const int known = placeOf(player->playerIndex);
    if (known >= 0)
        playersList->collection().replaceAt(static_cast<std::size_t>(known), player);
    else
        playersList->collection().append(player);
}

void LandscapeTournament::playerLeft(int playerIndex) {
    const int place = placeOf(playerIndex);
    // An index that isn't in the list is ignored, so a repeated message about the same player does
    // no harm.
    if (place >= 0) playersList->collection().removeAt(static_cast<std::size_t>(place));
}

void LandscapeTournament::tournamentPanelChatMessageArrived(int playerIndex, const std::string& text) {
    const int place = placeOf(playerIndex);
    // Without an entry in the list there is no name for the message, so it is dropped. It is also
    // dropped if the chat is off for us, and below if we have blocked the sender.
    if (place < 0 || TournamentRoom::isOffForUs()) return;
    const auto sender = playersList->collection().at(static_cast<std::size_t>(place)).as<Player>();
    if (BlockedPlayerChangeNotifier::getBlockStateWithFID(sender->facebookID)) return;
    chat->addText(TableChatStringManager::addNameToReceivedMessageWithPlayer(sender, text));
}

// Decides whether we may write, from three conditions that must all hold. Text that is being typed
// is lost when a new status arrives. If we have too few wins, the prompt names the number needed,
// even if the chat is also off for another reason. Otherwise a general text explains why the field
// is locked.
void LandscapeTournament::tournamentPanelChatStatusArrived() {
    const bool hasTooFewWins = TournamentRoom::haveWeTooFewWins();
    const bool mayWrite =
        TournamentRoom::isTournamentChatEnabled && !hasTooFewWins && !TournamentRoom::isOffForUs();
    chatInput->setText("");
    chatInput->setEditable(mayWrite);
    chatInput->setPrompt(
        mayWrite ? ""
        : hasTooFewWins
            ? Storage::fill("ChatNeed",
                            {std::to_string(TournamentRoom::tournamentChatDisabledForPlayersBelowWin)})
            : Storage::getValue("ChatC") + "...");
}

void LandscapeTournament::send() {
    constexpr int longest = C::privateChatPanelTextInputMaxChars;
    std::string written = chatInput->text();
    // The text differs from its cut version only if it is too long. With a limit of 100, a text of
    // 104 units is sent whole, while one of 106 is cut to 100, not to 105.
    if (engine::cutToUnits(written, longest + tolerance) != written)
        written = engine::cutToUnits(written, longest);
    const std::string text = TableChatStringManager::stringiVer(written);
    // The field is emptied before the check, so that it is also cleared when nothing is left to
    // send.
    chatInput->setText("");
    if (text.empty()) return;
    Packet line(C::packetCodeTournament);
    // The kind of request comes first, followed by the text. The line isn't added to our own chat
    // here.
    line.putByte(chatRequest);
    line.putUTFStringWithShortInformer(text);
    Start::logicClass->sendPacketToHost(line);
}
