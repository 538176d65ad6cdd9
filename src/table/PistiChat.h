#pragma once
#include "table/TableChatView.h"

/** The chat below Pişti's table. Players can make its log higher or lower. If the screen is too low for the
 * chat, a button opens and closes it. */
class PistiChat : public TableChatView {
public:
    using TableChatView::TableChatView;

    void resetTextHeight() override { setTextHeight(usualHeight); }
    void halveTextHeight() override { setTextHeight(textHeight / 2); }
    void keepTextHeight() override { heightThatFits = textHeight; }
    void showRevealButton() override;

protected:
    void initialize() override;
    void place(double maximumHeight, double spacing) override;

private:
    struct IconButton {
        Ref<MButton> button;
        Ref<Image> icon;
    };
    IconButton addIconButton(const Ref<MButton>& button, const engine::TextureRef& picture);
    IconButton addSmallButton(const engine::TextureRef& picture);

    void setTextHeight(double height);
    void textUpButton_click();
    void revealButton_click();

    IconButton textUp, reveal;
    // Heights of the log, in design units
    static constexpr double leastHeight = 40, usualHeight = 80, greatestHeight = 160;
    double textHeight = usualHeight, heightThatFits = usualHeight;
};
