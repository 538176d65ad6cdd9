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
    using RendererFactory = std::function<TextStyle()>;

    explicit Label(std::string text = {}) : typed(std::move(text)) {}
    Label(std::string text, TextStyle style) : typed(std::move(text)), shownStyle(std::move(style)) {}

    const std::string& text() const { return typed; }
    void setText(std::string text);

    const TextStyle& style() const;
    void setStyle(TextStyle style);
    /** Says how the text looks. Called when that is first needed; a later one takes its place. */
    void setRendererFactory(RendererFactory factory);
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

    /**
     * Settings that outlive a change of the renderer. The client's control factory fills them and switches
     * between the family's own face and the bold one that suits Arabic.
     */
    std::string fontNameCache;
    double fontSizeCache = 0;
    Color colorCache = black;
    TextAlign alignCache = TextAlign::none;
    double leadingCache = 0;
    bool wordWrapCache = false;
    bool isHTMLCache = false;
    bool switchedToBlockRenderer = false;
    void switchToTextRendererFactoryNormal();
    void switchToTextRendererFactoryBlock();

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
    void keepSettings();
    TextStyle keptStyle() const;

    std::string typed;
    std::optional<TextStyle> shownStyle;
    RendererFactory factory;
    TextLayout layout;
    Paddings free;
    double minWidth = 0;
    bool hasEllipsis = false, isArranged = false;
};

}  // namespace engine
