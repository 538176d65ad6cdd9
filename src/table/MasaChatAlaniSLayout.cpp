// What the table's chat is made of, and where it stands in its two forms.
#include "assets/Assets.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "settings/PersistentData.h"
#include "table/EmojiPanel.h"
#include "table/MasaChatAlaniS.h"
#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"
#include "ui/MTextArea.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// Design units
constexpr double padding = 25;  // at the left
constexpr double spacingOfLandscape = 20;

constexpr double writingWidth = 435, inputHeight = 70, promptSize = 24;
constexpr Size sendSize{135, 70}, emojiSize{70, 70}, preparedSize{220, 60};
constexpr double sendGap = 10, emojiGap = 15, emojiPicture = 46;
constexpr double preparedTop = 25, preparedStep = 65, preparedFromRight = 30;
/** Buttons show it as 24: the longest messages fit. */
constexpr int preparedFontSize = 14;

constexpr double uprightInputHeight = 30, uprightGap = 5;
constexpr Size smallButton{40, 30}, revealSize{60, 30};
constexpr double iconSide = 30;

std::vector<int> preparedCodes() {
    if (Start::isOkey) return {0, 1, 2, 3, 4, 5, 6};
    return {0, 1, 2, 3, 4, 7, 8};
}

}  // namespace

void MasaChatAlaniS::initialize() {
    if (Start::isHorizontalNewUI) paddingNormalSizeY = spacingOfLandscape;
    bgImage = add(Start::isPisti ? MStaticPlumo::getFlatImage(Assets::ubea_light)
                                 : make<Image>(getTex(Assets::chatPanel)));
    textContainer = add(make<MTextArea>());
    if (!Start::isPisti) stage()->on(Event::pressed, this, &MasaChatAlaniS::mouse_click);
    addControls();
}

void MasaChatAlaniS::addControls() {
    builtScale = Start::scaleFactor;
    controls = add(make<Container>());
    addWriting();
    if (Start::isPisti) {
        addSizeButtons();
    } else {
        addPreparedMessages();
        if (Start::is101) addEmojiButton();
    }
    setTexts();
}

void MasaChatAlaniS::rebuildControls() {
    const std::string written = textInput->text();
    const bool isWriting = textInput->isFocused();
    controls->dispose();
    preparedButtons.clear();
    addControls();
    textInput->setText(written);
    if (isWriting) textInput->setFocus();
}

void MasaChatAlaniS::addWriting() {
    textInput = controls->add(MStaticPlumo::getTextInput(Start::sV(writingWidth), Start::sV(inputHeight),
                                                         false, 5, Start::isPisti));
    textInput->setMaxChars(longestMessage);
    if (Start::isHorizontalNewUI)
        textInput->setPromptStyle(MStaticPlumo::labelFunctionUbuntuTextFormatter(
            Start::sV(promptSize), engine::black, TextAlign::left));
    textInput->on(Event::enter, this, &MasaChatAlaniS::inputEnterEvent);

    textSendButton = Start::isPisti ? addSmallButton(Assets::sendiconblack).button
                                    : controls->add(make<MButtonGreen>(sendSize.width, sendSize.height));
    textSendButton->setName("send");
    textSendButton->on(Event::triggered, this, &MasaChatAlaniS::inputEnterEvent);
}

void MasaChatAlaniS::addPreparedMessages() {
    for (const int code : preparedCodes()) {
        const auto button = make<MButtonBlue>(preparedSize.width, preparedSize.height);
        button->setLabelFontSize(preparedFontSize);
        button->myAddOnData = code;
        button->on(Event::triggered, this, [code] { sendAutomatedChatMessageToServer(code); });
        preparedButtons.push_back(controls->add(button));
    }
    textButtonDisable = make<MButtonRed>(preparedSize.width, preparedSize.height);
    textButtonDisable->setLabelFontSize(preparedFontSize);
    controls->add(textButtonDisable)->on(Event::triggered, this, [] {
        LogicClass::mainClass->makeDoYouWantToDisableChatPanelVisible();
    });
}

void MasaChatAlaniS::addEmojiButton() {
    emojiButton = controls->add(make<MButtonBlue>(emojiSize.width, emojiSize.height));
    emojiButton->setName("emojis");
    const auto picture = emojiButton->add(make<Emoji>(0, Start::sV(emojiPicture)));
    picture->setTouchable(false);
    picture->moveTo({std::round((emojiButton->width() - picture->width()) / 2),
                     std::round((emojiButton->height() - picture->height()) / 2)});
    emojiButton->on(Event::triggered, this, &MasaChatAlaniS::emojiButton_click);
}

MasaChatAlaniS::IconButton MasaChatAlaniS::addIconButton(const Ref<MButton>& button,
                                                         const engine::TextureRef& picture) {
    controls->add(button);
    const auto icon = button->add(make<Image>(getTex(picture)));
    icon->setTouchable(false);
    icon->resizeTo({Start::sV(iconSide), Start::sV(iconSide)});
    icon->setX(std::round((button->width() - icon->width()) / 2));
    return {button, icon};
}

MasaChatAlaniS::IconButton MasaChatAlaniS::addSmallButton(const engine::TextureRef& picture) {
    const auto added = addIconButton(make<MButton>(smallButton.width, smallButton.height), picture);
    added.button->setBackground(MStaticPlumo::getFlatImage(Assets::bg_white));
    added.button->setHighlightedBackground(MStaticPlumo::getFlatImage(Assets::bg_grey3));
    return added;
}

void MasaChatAlaniS::addSizeButtons() {
    textUp = addSmallButton(Assets::upicon);
    textUp.button->setName("size");
    textUp.button->on(Event::triggered, this, &MasaChatAlaniS::textUpButton_click);
    reveal = addIconButton(make<MButtonGreen>(revealSize.width, revealSize.height), Assets::upiconwhite);
    reveal.button->setName("reveal");
    MStaticPlumo::createButtonShadow(reveal.button, true);
    reveal.button->setVisible(false);
    reveal.button->on(Event::triggered, this, &MasaChatAlaniS::revealButton_click);
}

void MasaChatAlaniS::setTexts() {
    updateTextinputEnableStatusAccordingToCurrentTable();  // the prompt says why we may not write
    if (Start::isPisti) return;
    textSendButton->setText(Storage::getValue("Send"));
    textButtonDisable->setText(Storage::getValue("DisableChat"));
    for (const auto& button : preparedButtons)
        button->setText(getAutomatedMessageWithCode(std::any_cast<int>(button->myAddOnData)));
}

void MasaChatAlaniS::resizeNow(double width, double maximumHeight, double spacing) {
    if (!textContainer) return;
    if (builtScale != Start::scaleFactor) rebuildControls();
    if (emojiPanel) emojiPanel->dispose();  // it has the size that the chat had
    setWidth(width);
    if (Start::isPisti)
        placeUpright(Start::sV(spacing));
    else
        placeLandscape(maximumHeight, Start::sV(spacing));
    setHeight(textInput->y() + textInput->height() + Start::sV(spacing));
    bgImage->resizeTo({this->width(), height()});
    textContainer->scrollToEnd();
    if (PersistentData::languageChangeInProgress) setTexts();
}

void MasaChatAlaniS::placeUpright(double spacing) {
    const double left = Start::sV(padding), gap = Start::sV(uprightGap);
    textContainer->moveTo({left, spacing});
    textContainer->resizeNow(width() - 2 * left, Start::sV(textContainerHeight));

    const double top = textContainer->y() + textContainer->height() + spacing;
    textInput->resizeTo(
        {width() - 2 * left - 2 * (Start::sV(smallButton.width) + gap), Start::sV(uprightInputHeight)});
    textInput->moveTo({left, top});
    textSendButton->moveTo({textInput->x() + textInput->width() + gap, top});
    textUp.button->moveTo({textSendButton->x() + textSendButton->width() + gap, top});
    reveal.button->moveTo({width() - reveal.button->width(), -reveal.button->height()});
}

void MasaChatAlaniS::placeLandscape(double maximumHeight, double spacing) {
    const double left = Start::sV(padding), writing = Start::sV(writingWidth);
    textContainer->moveTo({left, spacing});
    textContainer->resizeNow(writing, maximumHeight - 3 * spacing - Start::sV(inputHeight));

    const double top = textContainer->y() + textContainer->height() + spacing;
    textInput->moveTo({left, top});
    textSendButton->moveTo({left + writing + Start::sV(sendGap), top});
    if (emojiButton)
        emojiButton->moveTo({textSendButton->x() + textSendButton->width() + Start::sV(emojiGap), top});

    const double column = width() - Start::sV(preparedFromRight + preparedSize.width);
    double row = preparedTop;
    for (const auto& button : preparedButtons) {
        button->moveTo({column, Start::sV(row)});
        row += preparedStep;
    }
    textButtonDisable->moveTo({column, Start::sV(row)});
}
