#pragma once
#include "facades/MainClassS.h"
#include "ui/screens/Panel.h"

/**
 * Explains how a game is played. The text and its pictures scroll below a fixed heading. Each game has
 * its own subclass, which adds the content whenever the panel is opened.
 */
class HowToPlayPanel : public Panel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

protected:
    struct Look {
        /** Design units. */
        Size size;
        bool hasHeading;
        double dimming;
        void (MainClassS::*close)();
        double textSize = 22, textSide = 48;
    };
    explicit HowToPlayPanel(const Look& look) : look(look) {}

    void initialize() override;
    void resizeNow(double stageWidth, double stageHeight) override;
    /** Adds the texts and pictures to the scrolled page, from top to bottom. */
    virtual void fillPage() = 0;

    engine::Group& page() { return scrollContainer->content(); }
    Ref<Label> addText(const std::string& text);
    /** The number as it is written in a sentence, for example 20000 or 2.5. */
    static std::string inWords(double number);
    double textWidth() const { return look.size.width - 2 * look.textSide; }
    void scrollToTop() { scrollContainer->setScrollPosition(0); }
    /** Adds a button at `place`. The button stays there when the text is scrolled. */
    Ref<Control> addButton(Point place, const engine::TextureRef& up, const engine::TextureRef& down,
                           std::function<void()> action);

private:
    void addHeading();
    void showThatMoreFollows();

    const Look look;
    Ref<ScrollContainer> scrollContainer;
    Ref<Image> fade;
};
