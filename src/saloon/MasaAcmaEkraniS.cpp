#include "saloon/MasaAcmaEkraniS.h"

#include "assets/Assets.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "protocol/Packet.h"
#include "texts/Storage.h"
#include "topbar/UstBilgiEkraniS.h"
#include "ui/MStaticPlumo.h"
#include "ui/PictureWindow.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/lists/CaptionedPicker.h"
#include "ui/screens/PistiSurfaces.h"

namespace {

// Design units
constexpr double formWidth = 300, formTop = 10;
constexpr double fieldLeft = 20;
constexpr double firstPicker = 41, step = 80;
constexpr Size pickerSize{260, 30};
constexpr Size confirmSize{180, 44};
constexpr double confirmGap = 27, belowConfirm = 18;
constexpr int confirmTextSize = 20;
constexpr double closeSide = 30, closeMargin = 5;

constexpr Color slate = 0x6B8298, navy = 0x1B2E5C, captionColor = 0xC9D8F5;
constexpr double slateAlpha = 0.6;

constexpr const char* captions[] = {"TableName", "EndPo", "GameSp", "PlaAm", "ChatSimple", "Limit"};

std::string counted(int amount, const char* key) {
    return std::to_string(amount) + " " + Storage::getValue(key);
}

}  // namespace

bool MasaAcmaEkraniS::isForNewTablesOnly(Choice choice) {
    return choice == name || choice == players || choice == limit;
}

std::vector<PickerEntry> MasaAcmaEkraniS::entriesOf(Choice choice) {
    std::vector<PickerEntry> entries;
    const auto offer = [&](std::string text, int value) { entries.push_back({std::move(text), value}); };
    switch (choice) {
        case name:
            offer("-", 0);
            for (int number = 0; const char* key : {"FastGa", "SlowGa", "OnHigh", "EvInv", "OnlyGame"})
                offer(Storage::getValue(key), ++number);
            break;
        case endPoint:
            for (const int code : {5, 10, 15, 20}) offer(std::to_string(code * 10 + 1), code);
            break;
        case speed:
            for (const int seconds : {5, 10, 15, 20}) offer(counted(seconds, "Seconds"), seconds);
            break;
        case players:
            offer(counted(2, "Pla"), 2);
            offer(counted(4, "Pla4"), 4);
            break;
        case chat:
            offer(Storage::getValue("On"), 1);
            offer(Storage::getValue("Off"), 0);
            break;
        case limit:
            // The condition for joining the table. 0 means that everybody can join. A positive value is the
            // number of points that a player needs. A negative value stands for wins: -10 means ten wins.
            offer("-", 0);
            for (const int points : {1000, 1250, 1500, 2500, 5000, 10000, 20000})
                offer(counted(points, "Point"), points);
            for (const int wins : {1, 10, 100, 500, 1000}) offer(counted(wins, "Win"), -wins);
            break;
        case choices:
            break;
    }
    return entries;
}

void MasaAcmaEkraniS::initialize() {
    add(make<FeltGround>());
    ground = add(MStaticPlumo::getFlatImage(Assets::ubea_white));
    ground->setColor(slate);
    ground->setAlpha(slateAlpha);
    scrolled = add(MStaticPlumo::getScrollContainer());
    scrolled->content().setLayout(
        VerticalLayout{.paddings = {.top = formTop, .bottom = formTop}, .across = Align::middle});
    addForm();
    if (const auto& table = OurPlayer::activeTable; table && use == Use::ourTable) {
        choose(endPoint, table->getServerEndPoint());
        choose(speed, table->gameSpeed);
        choose(chat, table->openChatGame);
    }
    stage()->on(Event::resize, this, &MasaAcmaEkraniS::fitStage);
    fitStage();
}

void MasaAcmaEkraniS::addForm() {
    form = scrolled->content().add(make<Control>());
    std::vector<Choice> shown;
    for (const Choice choice : {name, endPoint, speed, players, chat, limit})
        if (use == Use::newTable || !isForNewTablesOnly(choice)) shown.push_back(choice);
    const double lastPicker = firstPicker + step * double(shown.size() - 1);
    const double confirmTop = lastPicker + pickerSize.height + confirmGap;
    const double height = confirmTop + confirmSize.height + belowConfirm;
    form->resizeTo({formWidth, height});
    PictureWindow(*form, {0, 0, formWidth, height}, Assets::ubea_white, {0, 0, formWidth, height})
        .picture->setColor(navy);

    double top = firstPicker;
    for (const Choice choice : shown) {
        pickers[choice] = addCaptionedPicker(*form, {fieldLeft, top, pickerSize.width, pickerSize.height},
                                             captions[choice], captionColor, entriesOf(choice));
        pickers[choice]->setSelectedIndex(lastSelectedIndex[choice]);
        top += step;
    }
    const auto confirm = make<MButtonGreen>(confirmSize.width, confirmSize.height);
    confirm->setLabelFontSize(confirmTextSize);
    confirm->setText(Storage::getValue(use == Use::newTable ? "CreateT" : "Okay"));
    form->add(confirm)->moveTo({(formWidth - confirmSize.width) / 2, confirmTop});
    confirm->on(Event::triggered, this, &MasaAcmaEkraniS::createButton_clicked);
    const auto cross = form->add(make<MButtonClose>(closeSide, closeSide));
    cross->setName("close");
    cross->moveTo({formWidth - closeSide - closeMargin, closeMargin});
    cross->on(Event::triggered, this, [this] { close(); });
}

void MasaAcmaEkraniS::fitStage() {
    const double width = stage()->width(), height = stage()->height(), bar = UstBilgiEkraniS::upperHeight;
    resizeTo({width, height});
    setClip(Rectangle{0, bar, width, height - bar});
    ground->resizeTo({width, height});
    scrolled->moveTo({0, bar});
    scrolled->resizeTo({width, height - bar});
}

/** Selects the entry with this value. If there is no such entry, the selection doesn't change. */
void MasaAcmaEkraniS::choose(Choice choice, int value) {
    const auto& entries = pickers[choice]->collection();
    for (std::size_t place = 0; place < entries.length(); ++place)
        if (entries.at(place).as<PickerEntry>()->as<int>() == value)
            return pickers[choice]->setSelectedIndex(int(place));
}

int MasaAcmaEkraniS::chosen(Choice choice) const { return pickers[choice]->selected()->as<int>(); }

void MasaAcmaEkraniS::createButton_clicked() {
    use == Use::newTable ? openTable() : changeSettings();
    close();
}

void MasaAcmaEkraniS::openTable() {
    for (std::size_t choice = 0; choice < choices; ++choice)
        lastSelectedIndex[choice] = pickers[choice]->selectedIndex();
    const int needed = chosen(limit);
    Packet request(C::packetCodeIWantToOpenNewTable);
    request.putInt(OurPlayer::activeSaloonID);
    for (const Choice choice : {players, endPoint, chat, speed, name}) request.putByte(chosen(choice));
    request.putShort(std::max(0, -needed));
    request.putShort(std::max(0, needed));
    Start::logicClass->sendPacketToHost(request);
}

void MasaAcmaEkraniS::changeSettings() {
    if (!OurPlayer::activeTable) return;
    Packet request(C::packetCodeTableChangeSettings);
    request.putByte(chosen(endPoint));
    request.putByte(chosen(speed));
    request.putByte(OurPlayer::activeTable->esliMi);
    request.putByte(chosen(chat));
    Start::logicClass->sendPacketToHost(request);
}
