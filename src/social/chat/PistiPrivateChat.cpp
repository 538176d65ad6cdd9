#include "social/chat/PistiPrivateChat.h"

#include "ui/MStaticPlumo.h"
#include "ui/PistiColors.h"
#include "ui/buttons/MButtonDown.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/buttons/VArezaControlMovable.h"
#include "ui/dialogs/PistiGround.h"

namespace {

// Sizes and places in design units. The places are measured from the window's top left corner.
constexpr Size windowSize{310, 280};
constexpr Rectangle avatarPlace{10, 42, 50, 50};
constexpr FittedText::Place namePlace{68, 54, 132};
constexpr Rectangle friendPlace{64, 67, 110, 25}, blockPlace{205, 42, 95, 25}, reportPlace{205, 67, 95, 25};
/** The area for the messages. Six lines fit into it. */
constexpr Rectangle logPlace{20, 102, 270, 121};
constexpr Rectangle inputPlace{20, 235, 220, 30}, sendPlace{250, 235, 40, 30};
constexpr Rectangle minimizePlace{245, 2.5, 30, 30}, closePlace{277.5, 2.5, 30, 30};

}  // namespace

PistiPrivateChat::PistiPrivateChat() { resizeTo(windowSize); }

void PistiPrivateChat::initialize() {
    const auto ground = add(make<PistiGround>(PistiGround::Strip::movesBox));
    ground->resizeTo(windowSize);
    handle = ground->strip;

    addAvatar(avatarPlace);
    name =
        FittedText(*this, namePlace,
                   {.sizes = {14, 12}, .color = engine::black, .align = TextAlign::left, .hasShadow = false});

    addLog(logPlace);
    textInput = add(MStaticPlumo::getTextInput(inputPlace.width, inputPlace.height));
    textInput->moveTo(inputPlace.corner());
    const auto send = addButton<MButtonDown>(sendPlace);
    send->changeImageTo(MButtonDown::imageSendBlack);
    sendButton = send;

    const auto addWords = [this](const Rectangle& place, Color color) {
        const auto button = addButton<MButtonText>(place);
        button->setLabelColor(color);
        return button;
    };
    friendButton = addWords(friendPlace, pistiColors::green);
    blockButton = addWords(blockPlace, pistiColors::red);
    reportButton = addWords(reportPlace, pistiColors::red);
    minimizeButton = addButton<MButtonMinimize>(minimizePlace);
    closeButton = addButton<MButtonClose>(closePlace);
}
