#pragma once
#include "engine/text/TextLayout.h"
#include "engine/tree/Control.h"

namespace engine {

/**
 * A text on the stage. Unless a width or height was set, the label takes the size of its text. This size is
 * correct as soon as the text is set.
 */
class Label : public Control {
public:
    explicit Label(std::string text = {}, TextStyle style = {})
        : typed(std::move(text)), shownStyle(std::move(style)) {}

    const std::string& text() const { return typed; }
    void setText(std::string text);

    const TextStyle& style() const { return shownStyle; }
    void setStyle(TextStyle style);
    void setColor(Color color);
    void setTextSize(double size);

    /** If true, lines that are wider than the label are cut off and end with "…". */
    void setEllipsis(bool value);
    void setPaddings(const Paddings& value);
    const Paddings& paddings() const { return free; }
    /** The smallest width of a label that takes the size of its text. */
    void setMinWidth(double value);
    /** Forgets the width and height that were set. The label takes the size of its text again. */
    void measureAgain();

    /** The size of the text alone, without gutter and paddings. */
    Size textSize() const { return arranged().size(); }
    const std::vector<TextLine>& lines() const { return arranged().lines(); }
    std::string shownText() const override;

    /** If true, the text is shown in the bold Ubuntu font, because Arabic texts look better in bold. If
     * false, the text is shown in the label's own style again. */
    void setInBlockLetters(bool value);
    /** Whether setInBlockLetters() was ever called for this label. */
    bool isSwitching() const { return normalStyle.has_value(); }

protected:
    void paint(Painter& painter) override;
    void draw() override { arranged(); }
    void settle() const override;
    void sizeSet(Size size) override;
    bool measuresItself() const override { return true; }

private:
    const TextLayout& arranged() const;
    void arrange();
    void changed();
    void show(TextStyle style);

    std::string typed;
    TextStyle shownStyle;
    /** A copy of the label's own style, which is needed to switch the bold font off again. The first call of
     * setInBlockLetters() makes this copy. */
    std::optional<TextStyle> normalStyle;
    TextLayout layout;
    Paddings free;
    double minWidth = 0;
    bool hasEllipsis = false, isArranged = false;
};

}  // namespace engine
