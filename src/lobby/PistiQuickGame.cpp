#include "lobby/PistiQuickGame.h"

#include "facades/C.h"
#include "lobby/SearchedPlayers.h"
#include "protocol/Packet.h"
#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/dialogs/MovablePaper.h"
#include "ui/dialogs/WaitingPanelS.h"
#include "ui/lists/CaptionedPicker.h"

namespace {

// Design units, from the paper's corner
constexpr Size paperSize{320, 372};
constexpr double stripButton = 30, stripButtonTop = 2.5, minimizeLeft = 254, closeLeft = 287.5;
constexpr double pickerLeft = 20, firstPicker = 69, step = 64, pickerWidth = 280, pickerHeight = 30;
constexpr Color captionColor = 0x17406D;
constexpr Size findSize{220, 46};
constexpr Point findPlace{50, 310};
constexpr int findTextSize = 20;
constexpr Point playersPlace{12, 47};
constexpr double indicatorTop = 258, indicatorHeight = 100;

/** The value that is sent to the server for the answer "Does Not Matter". */
constexpr int any = 99;

std::string counted(int amount, const char* key) {
    return std::to_string(amount) + " " + Storage::getValue(key);
}

struct Question {
    const char* caption;
    const double& first;
    std::vector<PickerEntry> answers;
};

std::vector<Question> questions() {
    const PickerEntry indifferent{Storage::getValue("Matter"), any};
    return {{"EndPo",
             C::clientQuickGameEndPointIndex,
             {{"51", 5}, {"101", 10}, {"151", 15}, {"201", 20}, indifferent}},
            {"GameSp", C::clientQuickGameGameSpeedIndex, {{counted(5, "Seconds"), 5}}},
            {"PlaAm",
             C::clientQuickGamePlayerAmountIndex,
             {{counted(2, "Pla"), 2}, {counted(4, "Pla4"), 4}, indifferent}},
            {"ChatSimple",
             C::clientQuickGameChatIndex,
             {{Storage::getValue("On"), 1},
              {Storage::getValue("Off"), 0},
              {Storage::getValue("WhenGaFi"), 2},
              indifferent}}};
}

}  // namespace

PistiQuickGame::PistiQuickGame(bool minimizeWhenClickedSearch, bool actAsFirstGamePanel)
    : QuickGamePanelS(minimizeWhenClickedSearch, actAsFirstGamePanel) {}

void PistiQuickGame::initialize() {
    resizeTo(paperSize);
    paper = make<MovablePaper>();
    paper->resizeTo(paperSize);
    add(paper);
    paper->setTitle(Storage::getValue("QuickGame"));
    addStripButton(make<MButtonMinimize>(stripButton, stripButton), minimizeLeft, "minimize",
                   &PistiQuickGame::minimizeButton_clicked);
    addStripButton(make<MButtonClose>(stripButton, stripButton), closeLeft, "close",
                   &PistiQuickGame::ekraniKapat);
    form = paper->add(make<Container>());
    for (const Wish wish : {endPoint, speed, players, chat}) addPicker(wish);
    const auto find = make<MButtonGreen>(findSize.width, findSize.height);
    find->setLabelFontSize(findTextSize);
    find->setText(Storage::getValue("FindQ"));
    form->add(find)->moveTo(findPlace);
    find->on(Event::triggered, this, &PistiQuickGame::createButton_click);
    QuickGamePanelS::initialize();
}

void PistiQuickGame::addStripButton(const Ref<MButton>& button, double left, const char* name,
                                    void (PistiQuickGame::*click)()) {
    paper->add(button)->moveTo({left, stripButtonTop});
    button->setName(name);
    button->on(Event::triggered, this, click);
}

void PistiQuickGame::addPicker(Wish wish) {
    const Question question = questions()[wish];
    const auto& picker = pickers[wish] =
        addCaptionedPicker(*form, {pickerLeft, firstPicker + step * double(wish), pickerWidth, pickerHeight},
                           question.caption, captionColor, question.answers);
    // The server sends the index of the answer that is preselected. If there is no answer with this index,
    // the index is ignored.
    const bool isThere = question.first >= 0 && question.first < double(question.answers.size());
    if (isThere) picker->setSelectedIndex(int(question.first));
}

/** Moves the panel back to the middle of the screen. The screen behind the panel isn't dimmed, because the
 * lobby can still be used. */
void PistiQuickGame::resizeNow(double stageWidth, double stageHeight) {
    moveTo({std::round((stageWidth - width()) / 2), std::round((stageHeight - height()) / 2)});
    paper->moveTo({0, 0});
}

bool PistiQuickGame::writeWish(Packet& request) {
    for (const Wish wish : {players, endPoint, chat, speed})
        request.putByte(pickers[wish]->selected()->as<int>());
    return true;
}

void PistiQuickGame::showWaiting() {
    form->setVisible(false);
    paper->add(make<SearchedPlayers>())->moveTo(playersPlace);
    const auto waiting = paper->add(make<WaitingPanelS>(false, false, Storage::getValue("FindingQ2")));
    waiting->moveTo({0, indicatorTop});
    waiting->resizeNow(paperSize.width, indicatorHeight);
    waiting->startAnimationsNow();
}
