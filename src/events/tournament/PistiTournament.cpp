#include "events/tournament/PistiTournament.h"

#include "events/EventPanel.h"
#include "protocol/Packet.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/buttons/VArezaControlMovable.h"
#include "ui/dialogs/WaitingPanelS.h"

namespace {

// Design units
constexpr double side = 300, headHeight = 35, border = 1;
constexpr double buttonSide = 30, buttonGap = 2.5;
constexpr double contentTop = 50, waitingHeight = 250;
constexpr double labelWidth = 100, labelGap = 10, pickerHeight = 30, rowStep = 40;
constexpr Size pickerSize{170, pickerHeight}, findSize{170, 38};

/** The code that the server gets if the player accepts any value of a setting. */
constexpr int doesNotMatter = 99;

std::string text(const char* key) { return Storage::getValue(key); }

}  // namespace

void PistiTournament::initialize() {
    setNewSize({side, side});
    addFrame();
    choice = addLayer(*this);
    addWish(endPoint, "EndPo",
            {{"51", 5}, {"101", 10}, {"151", 15}, {"201", 20}, {text("Matter"), doesNotMatter}}, 0);
    addWish(gameSpeed, "GameSp", {{"5 " + text("Seconds"), 5}}, 0);
    addWish(playerAmount, "PlaAm",
            {{"2 " + text("Pla"), 2}, {"4 " + text("Pla4"), 4}, {text("Matter"), doesNotMatter}}, 2);
    addWish(chat, "ChatSimple",
            {{text("On"), 1}, {text("Off"), 0}, {text("WhenGaFi"), 2}, {text("Matter"), doesNotMatter}}, 2);
    const auto find = make<MButtonBlue>(findSize.width, findSize.height);
    find->setText(text("FindQ"));
    choice->add(find)->moveTo(
        {(side - findSize.width) / 2, contentTop + int(wishCount) * rowStep + labelGap});
    find->on(Event::triggered, this, &TournamentPanelS::createButton_click);

    waiting = add(make<WaitingPanelS>(false, false, text("FindingT")));
    waiting->setY(contentTop);
    waiting->setVisible(false);
    TournamentPanelS::initialize();
}

void PistiTournament::addFrame() {
    const auto flat = [this](const engine::TextureRef& slot, const Rectangle& place) {
        return placed(add(MStaticPlumo::getFlatImage(slot)), place);
    };
    flat(Assets::bg_white, {0, 0, side, side});
    flat(Assets::ubea, {0, 0, border, side});
    flat(Assets::ubea, {side - border, 0, border, side});
    flat(Assets::ubea, {0, side - border, side, border});
    const auto head = add(make<VArezaControlMovable>());
    head->resizeTo({side, headHeight});
    placed(head->add(MStaticPlumo::getFlatImage(Assets::ubea)), {0, 0, side, headHeight});
    head->setObjectToMove(this);
    const auto closeButton = make<MButtonClose>(buttonSide, buttonSide);
    closeButton->setName("close");
    addButton(buttonSide + buttonGap, closeButton, [this] { close(); });
    addButton(2 * (buttonSide + buttonGap), make<MButtonMinimize>(buttonSide, buttonSide),
              [this] { hide(); });
}

void PistiTournament::addButton(double fromRight, const Ref<MButton>& button, std::function<void()> act) {
    add(button)->moveTo({side - fromRight, buttonGap});
    button->on(Event::triggered, this, std::move(act));
}

void PistiTournament::addWish(Wish wish, const char* key, const std::vector<Entry>& entries, int first) {
    const double top = contentTop + int(wish) * rowStep;
    const auto label = choice->add(
        MStaticPlumo::getArialLabel({.size = 13, .color = engine::black, .align = TextAlign::right}));
    label->setWidth(labelWidth);
    MStaticPlumo::setTextToLabel(label, text(key) + ":");
    label->moveTo({0, std::round(top + (pickerHeight - label->height()) / 2)});

    const auto picker = choice->add(MStaticPlumo::getPickerList(pickerSize.width, pickerSize.height));
    for (const Entry& entry : entries) picker->append(entry.text, entry.code);
    picker->setSelectedIndex(first);
    picker->moveTo({labelWidth + labelGap, top});
    wishes[wish] = picker;
}

bool PistiTournament::writeWish(Packet& request) {
    for (const Wish wish : {playerAmount, endPoint, chat, gameSpeed}) {
        const auto chosen = wishes[wish]->selected();
        request.putByte(chosen ? chosen->as<int>() : doesNotMatter);
    }
    return true;
}

void PistiTournament::showWaiting() {
    choice->setVisible(false);
    waiting->setVisible(true);
    waiting->startAnimationsNow();
}

void PistiTournament::resizeNow(double stageWidth, double stageHeight) {
    TournamentPanelS::resizeNow(stageWidth, stageHeight);
    waiting->resizeNow(side, waitingHeight);
}
