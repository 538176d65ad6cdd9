#include "table/LandscapeChat.h"

#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "table/EmojiPanel.h"
#include "table/MasaChatAlaniS.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/MTextArea.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// Design units
constexpr double writingWidth = 435, inputHeight = 70, promptSize = 24;
constexpr Size sendSize{135, 70}, emojiSize{70, 70}, preparedSize{220, 60};
constexpr double sendGap = 10, emojiGap = 15, emojiPicture = 46;
constexpr double preparedTop = 25, preparedStep = 65, preparedFromRight = 30;
/** MButton enlarges this size to 24 on landscape screens.
 * With larger letters, the longest messages wouldn't fit on their buttons. */
constexpr int preparedFontSize = 14;

std::vector<int> preparedCodes() {
    if (Start::isOkey) return {0, 1, 2, 3, 4, 5, 6};
    return {0, 1, 2, 3, 4, 7, 8};
}

}  // namespace

void LandscapeChat::initialize() {
    const auto line = MStaticPlumo::getTextInput(writingWidth, inputHeight);
    line->setPromptStyle({.size = promptSize, .color = engine::black});
    addWriting(make<Image>(getTex(Assets::chatPanel)), line);
    addSendButton(add(make<MButtonGreen>(sendSize.width, sendSize.height)));
    addPreparedMessages();
    if (Start::is101) addEmojiButton();
}

void LandscapeChat::addPreparedMessages() {
    const auto addButton = [this](const Ref<MButton>& button) {
        button->setLabelFontSize(preparedFontSize);
        return add(button);
    };
    for (const int code : preparedCodes()) {
        const auto button = addButton(make<MButtonBlue>(preparedSize.width, preparedSize.height));
        button->on(Event::triggered, this,
                   [code] { MasaChatAlaniS::sendAutomatedChatMessageToServer(code); });
        preparedMessages.push_back({code, button});
    }
    textButtonDisable = addButton(make<MButtonRed>(preparedSize.width, preparedSize.height));
    textButtonDisable->on(Event::triggered, this, [] { screens().makeDoYouWantToDisableChatPanelVisible(); });
}

void LandscapeChat::addEmojiButton() {
    emojiButton = add(make<MButtonBlue>(emojiSize.width, emojiSize.height));
    emojiButton->setName("emojis");
    const auto picture = emojiButton->add(make<Emoji>(0, emojiPicture));
    picture->setTouchable(false);
    picture->moveTo({std::round((emojiButton->width() - picture->width()) / 2),
                     std::round((emojiButton->height() - picture->height()) / 2)});
    emojiButton->on(Event::triggered, this, &LandscapeChat::openEmojis);
}

void LandscapeChat::openEmojis() {
    if (!emojiPanel) emojiPanel = add(make<EmojiPanel>(Size{width(), height()}));
    emojiPanel->setVisible(true);
}

void LandscapeChat::closed() {
    if (emojiPanel) emojiPanel->setVisible(false);
}

void LandscapeChat::setTexts() {
    textSendButton->setText(Storage::getValue("Send"));
    textButtonDisable->setText(Storage::getValue("DisableChat"));
    for (const auto& [code, button] : preparedMessages)
        button->setText(MasaChatAlaniS::getAutomatedMessageWithCode(code));
}

void LandscapeChat::setMayWrite(bool value) { textButtonDisable->setVisible(value); }

void LandscapeChat::place(double maximumHeight, double spacing) {
    // The emoji panel still has the chat's old size, so it is removed. A new one is created when the player
    // opens the emojis again.
    if (emojiPanel) emojiPanel->dispose();
    const double left = padding, writing = writingWidth;
    textContainer->moveTo({left, spacing});
    textContainer->resizeNow(writing, maximumHeight - 3 * spacing - inputHeight);

    const double top = textContainer->y() + textContainer->height() + spacing;
    textInput->moveTo({left, top});
    textSendButton->moveTo({left + writing + sendGap, top});
    if (emojiButton) emojiButton->moveTo({textSendButton->x() + textSendButton->width() + emojiGap, top});

    const double column = width() - (preparedFromRight + preparedSize.width);
    double row = preparedTop;
    for (const auto& message : preparedMessages) {
        message.button->moveTo({column, row});
        row += preparedStep;
    }
    textButtonDisable->moveTo({column, row});
}
