#include "social/SikayetEkraniS.h"

#include "assets/Assets.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/Player.h"
#include "protocol/Packet.h"
#include "texts/Storage.h"
#include "ui/buttons/MButton.h"
#include "ui/screens/PanelSlots.h"

namespace {

constexpr int longestExplanation = 200;

// Design units
struct Places {
    double whoMiddle, requestMiddle;
    Rectangle explanation;
};
constexpr Places landscape{99, 129, {125, 160, 350, 70}}, pisti{56, 78, {15, 100, 270, 95}};
constexpr double textMargin = 15, writtenSize = 20;

}  // namespace

void MainClassS::sikayetEkraniAc(const PlayerRecord& player) {
    panels().showOnce<SikayetEkraniS>()->yeniSikayetEmriVar(player);
}
void MainClassS::saklaSikayetEkrani() { panels().remove<SikayetEkraniS>(); }

SikayetEkraniS::SikayetEkraniS()
    : FormDialog({.landscape = {600, 380},
                  .pisti = {300, 250},
                  .mark = Assets::dialogReport,
                  .title = "ReportP",
                  .yes = "Send",
                  .no = "Cancel",
                  .isYesGreen = false,
                  .landscapeButtonWidth = 160}) {}

void SikayetEkraniS::initialize() {
    FormDialog::initialize();
    const Places& places = Start::isPisti ? pisti : landscape;
    FittedText::Look look{.sizes = {22, 15}};
    if (Start::isPisti) look = {.sizes = {14, 10}, .color = engine::black, .hasShadow = false};
    const double room = width() - 2 * textMargin;
    whoLine = FittedText(*this, {textMargin, places.whoMiddle, room}, look);
    requestLine = FittedText(*this, {textMargin, places.requestMiddle, room}, look);
    explanation = addInput(places.explanation, true);
    explanation->setMaxChars(longestExplanation);
    if (!Start::isPisti)
        // Two lines of text fit into the field at this text size.
        explanation->setEditorStyle({.size = writtenSize, .color = engine::black});
    yesButton->on(Event::triggered, this, &SikayetEkraniS::gonderClick);
    noButton->on(Event::triggered, this, &SikayetEkraniS::ekraniKapat);
    setTexts();
}

void SikayetEkraniS::setTexts() {
    FormDialog::setTexts();
    const std::string name = C::complaintPlayer ? C::complaintPlayer->facebookName : "";
    whoLine.show(Storage::getValue("Complaint01") + name);
    requestLine.show(Storage::getValue("Complaint02"));
}

void SikayetEkraniS::yeniSikayetEmriVar(const std::shared_ptr<Player>& player) {
    if (!player) return;
    // When a game begins, the form is hidden but keeps its text. This text is deleted if the new report is
    // about another player.
    if (!C::complaintPlayer || C::complaintPlayer->facebookID != player->facebookID) explanation->setText("");
    C::complaintPlayer = player;
    setTexts();
}

void SikayetEkraniS::gonderClick() {
    const auto reported = std::exchange(C::complaintPlayer, nullptr);
    const std::string text = explanation->text();
    ekraniKapat();
    if (!reported || text.empty()) return;
    Packet complaint(C::packetCodeComplaintMessageAboutPlayer);
    complaint.putUTFStringWithShortInformer(reported->facebookID);
    complaint.putUTFStringWithShortInformer(text);
    Start::logicClass->sendPacketToHost(complaint);
    screens().uyariMesajiEkraninaYazVeOneGetir(Storage::getValue("Complaint03"));
}

void SikayetEkraniS::ekraniKapat() { screens().saklaSikayetEkrani(); }
