#include "table/PistiChat.h"

#include "table/MasaChatAlaniS.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/MTextArea.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/screens/PistiSurfaces.h"

namespace {

// Design units
constexpr double inputHeight = 30, gap = 5;
constexpr Size smallButton{40, 30}, revealSize{60, 30};
constexpr double iconSide = 30;

}  // namespace

void PistiChat::initialize() {
    addWriting(make<NavyBar>(NavyBar::GoldLine::atTop), MStaticPlumo::getTextInput(0, inputHeight));
    addSendButton(addSmallButton(Assets::sendicon).button);
    textUp = addSmallButton(Assets::upiconwhite);
    textUp.button->setName("size");
    textUp.button->on(Event::triggered, this, &PistiChat::textUpButton_click);
    reveal = addIconButton(make<MButtonGreen>(revealSize.width, revealSize.height), Assets::upiconwhite);
    reveal.button->setName("reveal");
    MStaticPlumo::createButtonShadow(reveal.button, MStaticPlumo::ShadowSide::upperLeft);
    reveal.button->setVisible(false);
    reveal.button->on(Event::triggered, this, &PistiChat::revealButton_click);
}

PistiChat::IconButton PistiChat::addIconButton(const Ref<MButton>& button,
                                               const engine::TextureRef& picture) {
    add(button);
    const auto icon = button->add(make<Image>(getTex(picture)));
    icon->setTouchable(false);
    icon->resizeTo({iconSide, iconSide});
    icon->setX(std::round((button->width() - icon->width()) / 2));
    return {button, icon};
}

PistiChat::IconButton PistiChat::addSmallButton(const engine::TextureRef& picture) {
    return addIconButton(make<MButtonBlue>(smallButton.width, smallButton.height), picture);
}

void PistiChat::place(double, double spacing) {
    const double left = padding, between = gap;
    textContainer->moveTo({left, spacing});
    textContainer->resizeNow(width() - 2 * left, textHeight);

    const double top = textContainer->y() + textContainer->height() + spacing;
    textInput->resizeTo({width() - 2 * left - 2 * (smallButton.width + between), inputHeight});
    textInput->moveTo({left, top});
    textSendButton->moveTo({textInput->x() + textInput->width() + between, top});
    textUp.button->moveTo({textSendButton->x() + textSendButton->width() + between, top});
    reveal.button->moveTo({width() - reveal.button->width(), -reveal.button->height()});
}

void PistiChat::setTextHeight(double height) {
    textHeight = std::clamp(height, leastHeight, greatestHeight);
    textUp.icon->setTexture(
        getTex(textHeight == greatestHeight ? Assets::downiconwhite : Assets::upiconwhite));
}

void PistiChat::textUpButton_click() {
    setTextHeight(textHeight == greatestHeight ? heightThatFits : textHeight * 2);
    chat.send(MasaChatAlaniS::eventResizeRequest);
}

void PistiChat::revealButton_click() {
    chat.forceToBecomeVisible = !chat.forceToBecomeVisible;
    if (chat.forceToBecomeVisible) setTextHeight(heightThatFits);
    chat.send(MasaChatAlaniS::eventResizeRequest);
}

void PistiChat::showRevealButton() {
    reveal.button->setVisible(chat.chatZoneShouldBeInvisible);
    reveal.icon->setTexture(getTex(chat.forceToBecomeVisible ? Assets::downiconwhite : Assets::upiconwhite));
}
