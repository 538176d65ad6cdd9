#pragma once
#include "engine/text/TextLayout.h"
#include "engine/tree/Control.h"

namespace engine {

/**
 * A text on the stage. It measures itself, at once, unless it was given a width or a height; reading a size
 * right after setting a text is right.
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

    /** Cuts lines that are wider than the label, with "…". */
    void setEllipsis(bool value);
    void setPaddings(const Paddings& value);
    const Paddings& paddings() const { return free; }
    /** A measured label is never narrower. */
    void setMinWidth(double value);
    /** Back to the measured size. */
    void measureAgain();

    /** The text alone, without gutter and paddings. */
    Size textSize() const { return arranged().size(); }
    const std::vector<TextLine>& lines() const { return arranged().lines(); }
    std::string shownText() const override;

    // Texts of a script that our faces lack look better in bold letters. The client's control factory lets a
    // label change to them and back; whatever else was set stays.
    void setInBlockLetters(bool value);
    /** Whether it was told so before. */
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
    /** Kept once the label changes to them and back. */
    std::optional<TextStyle> normalStyle;
    TextLayout layout;
    Paddings free;
    double minWidth = 0;
    bool hasEllipsis = false, isArranged = false;
};

}  // namespace engine
