#pragma once
#include "ui/DesignUnits.h"
#include "ui/FittedText.h"
#include "ui/screens/Panel.h"

class MButton;

/**
 * A popup of the competitions. All places are told on the design area of 1280 x 720, whatever the panel's
 * ground covers of it.
 */
class EventPanel : public Panel {
public:
    /** Without dimming, touches beside the ground reach what lies behind. */
    Node* hitTest(Point local) override;

protected:
    static constexpr double noDimming = 0;
    explicit EventPanel(double dimming) : darkness(dimming) {}

    void initialize() override;
    void resizeNow(double stageWidth, double stageHeight) override;

    /** Named "close". */
    Ref<MButton> addCloseButton(Point place, std::function<void()> close);

private:
    const double darkness;
};

/** A part of the panel that shows and hides as a whole, with the panel's own places. Beside its children
 * touches reach what lies below. */
class PanelLayer : public Control {
public:
    Node* hitTest(Point local) override { return Container::hitTest(local); }
};

template <class Layer = PanelLayer>
Ref<Layer> addLayer(Control& panel) {
    const auto layer = make<Layer>();
    layer->resizeTo({panel.ownWidth(), panel.ownHeight()});
    return panel.add(layer);
}

/** The list has its rows at that place, and the scroll bar beside them. */
void placeRows(const Ref<List>& list, const Rectangle& rows);

/** The colour of what only explains. */
inline constexpr Color paleText = 0xC9D8F5;

/** A line of text that stays as it is. */
inline FittedText write(Container& to, const FittedText::Place& place, const FittedText::Look& look,
                        const std::string& text) {
    FittedText line(to, place, look);
    line.show(text);
    return line;
}

/** How a text of several lines looks; the step leads from one line to the next. */
struct ParagraphLook {
    double size, step;
    Color color = engine::white;
    TextAlign align = TextAlign::left;
};
/** A wrapped text whose first line has the middle of its capitals at that height. */
Ref<Label> writeParagraph(Container& to, const FittedText::Place& place, const ParagraphLook& look,
                          const std::string& text);
/** The picture in its own proportions, that high, round a point. */
Ref<Image> addCentred(Container& to, const engine::TextureRef& slot, Point middle, double height);
