#pragma once
#include "facades/MainClassS.h"
#include "ui/screens/Panel.h"

/**
 * How a game is played: a text with pictures that scrolls under a heading that stays. Each game fills it;
 * texts and rewards are read anew at every opening.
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
    /** What stands in the scrolled page, each under the one before. */
    virtual void fillPage() = 0;

    engine::Group& page() { return scrollContainer->content(); }
    Ref<Label> addText(const std::string& text);
    /** As it stands in a sentence: 20000, 2.5. */
    static std::string inWords(double number);
    double textWidth() const { return look.size.width - 2 * look.textSide; }
    void scrollToTop() { scrollContainer->setScrollPosition(0); }
    /** A round or square button of the panel itself. */
    Ref<Control> addButton(Point place, const engine::TextureRef& up, const engine::TextureRef& down,
                           std::function<void()> action);

private:
    void addHeading();
    void showThatMoreFollows();

    const Look look;
    Ref<ScrollContainer> scrollContainer;
    Ref<Image> fade;
};
