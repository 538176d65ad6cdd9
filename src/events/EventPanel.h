#pragma once
#include "ui/DesignUnits.h"
#include "ui/FittedText.h"
#include "ui/screens/Panel.h"

class MButton;

/**
 * The base class of the panels for competitions. Places in these panels are design units of the whole layout
 * (1280 x 720), even if the background picture of a panel is smaller.
 */
class EventPanel : public Panel {
public:
    /** If the panel doesn't dim the screen, touches beside its background reach the screen behind it. */
    Node* hitTest(Point local) override;

protected:
    static constexpr double noDimming = 0;
    explicit EventPanel(double dimming) : darkness(dimming) {}

    void initialize() override;
    void resizeNow(double stageWidth, double stageHeight) override;

    /** Adds a button with the name "close", by which tests find it. */
    Ref<MButton> addCloseButton(Point place, std::function<void()> close);

private:
    const double darkness;
};

/** A part of a panel that is shown or hidden as a whole. It uses the same coordinates as the panel. Touches
 * beside its children reach the controls below it. */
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

/** Places a list so that its rows fill the rectangle `rows`. The scroll bar is to the right of them. */
void placeRows(const Ref<List>& list, const Rectangle& rows);

/** The colour of explanations and captions. */
inline constexpr Color paleText = 0xC9D8F5;

/** Adds a line of text that doesn't change later. */
inline FittedText write(Container& to, const FittedText::Place& place, const FittedText::Look& look,
                        const std::string& text) {
    FittedText line(to, place, look);
    line.show(text);
    return line;
}

/** The look of a text with several lines. `step` is the distance from one line to the next. */
struct ParagraphLook {
    double size, step;
    Color color = engine::white;
    TextAlign align = TextAlign::left;
};
/** Adds a text that is wrapped at the width of `place`. `place.middle` is the middle of its first line. */
Ref<Label> writeParagraph(Container& to, const FittedText::Place& place, const ParagraphLook& look,
                          const std::string& text);
/** Adds a picture with this height around the point `middle`. The picture keeps its proportions. */
Ref<Image> addCentred(Container& to, const engine::TextureRef& slot, Point middle, double height);
