#pragma once
#include "facades/Vocabulary.h"

/**
 * One line of text at a fixed place. A text that is too long gets smaller letters. If the smallest letters
 * are still too large, the text is cut. The middle of the capital letters always stays at the same height.
 */
class FittedText {
public:
    struct Look {
        /** The usual text size is the first one, the smallest size is the last one. */
        std::vector<double> sizes{20};
        Color color = engine::white;
        TextAlign align = TextAlign::center;
        bool hasShadow = true;
    };
    /** The place of the text in its parent, in design units. `middle` is the vertical middle of the text. */
    struct Place {
        double left, middle, width;
    };

    FittedText() = default;
    FittedText(Container& parent, const Place& place);
    FittedText(Container& parent, const Place& place, const Look& look);

    /** False for a default-constructed object, which has no label. */
    explicit operator bool() const { return label != nullptr; }

    void show(const std::string& text);
    /** Whether the text is too long even in the smallest letters. */
    bool isCut() const;
    void setVisible(bool value) { label->setVisible(value); }
    void setColor(Color color) { label->setColor(color); }
    /** The width of the shown letters, without the free space beside them. */
    double textWidth() const { return label->textSize().width; }
    /** Moves the left edge and the vertical middle of the text to this place, in design units. */
    void moveTo(double left, double middle);
    void setPlace(const Place& value);

private:
    void fit();

    Ref<Label> label;
    Place place{};
    Look look;
};
