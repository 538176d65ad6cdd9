#pragma once
#include "table/TableChatView.h"

class EmojiPanel;

/** The chat of the landscape tables. It slides over the left side of the table and has buttons for prepared
 * messages. In 101 players can also send emojis. */
class LandscapeChat : public TableChatView {
public:
    using TableChatView::TableChatView;

    void setTexts() override;
    void setMayWrite(bool value) override;
    void closed() override;

protected:
    void initialize() override;
    void place(double maximumHeight, double spacing) override;

private:
    void addPreparedMessages();
    void addEmojiButton();
    void openEmojis();

    struct PreparedMessage {
        int code;
        Ref<MButton> button;
    };
    std::vector<PreparedMessage> preparedMessages;
    Ref<MButton> textButtonDisable, emojiButton;
    Ref<EmojiPanel> emojiPanel;
};
