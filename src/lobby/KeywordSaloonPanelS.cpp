#include "lobby/KeywordSaloonPanelS.h"

#include "engine/text/Utf8.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "protocol/Packet.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/FittedText.h"
#include "ui/MStaticPlumo.h"
#include "ui/PictureWindow.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// Design units, from the dialog's corner
constexpr Size dialogSize{900, 510};
constexpr Rectangle closePlace{826, 14, 60, 60};
constexpr Rectangle tablePlace{46, 104, 170, 154}, keyPlace{46, 300, 170, 154};
/** The size of the picture beside the button that creates a saloon. The picture is higher than its frame
 * (`tablePlace`), so its upper and lower edges are cut off. */
constexpr double saloonsHeight = 154 * 1.22, saloonsWidth = saloonsHeight * 264 / 293;
constexpr FittedText::Place createTextPlace{228, 128, 640}, joinTextPlace{228, 328, 640};
constexpr Point createButtonPlace{398, 166};
constexpr Rectangle linePlace{60, 277, 780, 5}, inputPlace{248, 370, 400, 70}, joinPlace{664, 370, 184, 70};
constexpr double textSize = 22, codeSize = 30, besideCode = 24;
constexpr Color codeColor = 0x16223F;
constexpr double shade = 0.75;

constexpr int shortestCode = 4, longestCode = 10;
constexpr double pauseMillis = 2000;

enum class Wish { create = 0, join = 1 };

Packet requestFor(Wish wish) {
    Packet request(C::packetCodeKeywordSaloon);
    request.putByte(static_cast<int>(wish));
    return request;
}

}  // namespace

void KeywordSaloonPanelS::initialize() {
    FieldDialog::initialize();
    addGround(dialogSize.width, Assets::privateGameTR, Assets::privateGameEN);
    addCreating();
    addPicture(*this, Assets::seperator, linePlace);
    addJoining();
    const auto close = add(make<MButton>(closePlace.width, closePlace.height));
    close->setPictures(Assets::close_up, Assets::close_down);
    close->setName("close");
    close->moveTo(closePlace.corner());
    close->on(Event::triggered, this, [] { screens().removeKeywordSaloonPanel(); });
    finish(dialogSize.height);
}

void KeywordSaloonPanelS::addCreating() {
    const auto& frames = Assets::saloonsAnim;
    PictureWindow(*this, tablePlace, frames.empty() ? nullptr : frames.front(),
                  {(tablePlace.width - saloonsWidth) / 2, (tablePlace.height - saloonsHeight) / 2,
                   saloonsWidth, saloonsHeight});
    FittedText(*this, createTextPlace, {.sizes = {textSize, 18}, .hasShadow = false})
        .show(Storage::getValue("PrivateCreate1"));
    addMainButton(createButtonPlace, Storage::getValue("CreateSaloon"))
        ->on(Event::triggered, this, &KeywordSaloonPanelS::createButton_click);
}

void KeywordSaloonPanelS::addJoining() {
    PictureWindow(*this, keyPlace, Assets::privateKey, {0, 0, keyPlace.width, keyPlace.height});
    FittedText(*this, joinTextPlace, {.sizes = {textSize, 18}, .hasShadow = false})
        .show(Storage::getValue("PrivateCreate2"));
    codeInput = add(MStaticPlumo::getTextInput(inputPlace.width, inputPlace.height));
    codeInput->setPaddings({.left = besideCode, .right = besideCode});
    codeInput->moveTo(inputPlace.corner());
    codeInput->setName("code");
    codeInput->setMaxChars(longestCode);
    codeInput->on(Event::enter, this, &KeywordSaloonPanelS::joinButton_click);
    codeInput->setEditorStyle({.size = codeSize, .color = codeColor});
    const auto join = make<MButtonBlue>(joinPlace.width, joinPlace.height);
    join->setText(Storage::getValue("JoinPrivateSaloon"));
    add(join)->moveTo(joinPlace.corner());
    join->on(Event::triggered, this, &KeywordSaloonPanelS::joinButton_click);
}

void KeywordSaloonPanelS::resizeNow(double stageWidth, double stageHeight) {
    MStaticPlumo::dimScreenBehind(*this, shade);
    FieldDialog::resizeNow(stageWidth, stageHeight);
}

void KeywordSaloonPanelS::createButton_click() {
    if (Tools::getTimeInMillis() - lastRequestTime <= pauseMillis) return;
    lastRequestTime = Tools::getTimeInMillis();
    Start::logicClass->sendPacketToHost(requestFor(Wish::create));
}

void KeywordSaloonPanelS::joinButton_click() {
    if (Tools::getTimeInMillis() - lastRequestTime <= pauseMillis) return;
    const std::string code = codeInput->text();
    if (engine::lengthInUnits(code) < shortestCode)
        return screens().uyariMesajiEkraninaYazVeOneGetir(Storage::getValue("ShortCode"));
    lastRequestTime = Tools::getTimeInMillis();
    Packet request = requestFor(Wish::join);
    request.putUTFStringWithShortInformer(code);
    Start::logicClass->sendPacketToHost(request);
}
