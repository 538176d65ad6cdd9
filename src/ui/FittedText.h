#pragma once
#include "facades/Vocabulary.h"

/**
 * One line of text with a place of its own: the middle of its capitals stays at one height, and what is too
 * long gets smaller letters before it is cut.
 */
class FittedText {
public:
    struct Look {
        /** From the usual one to the smallest. */
        std::vector<double> sizes{20};
        Color color = engine::white;
        TextAlign align = TextAlign::center;
        bool hasShadow = true;
    };
    /** Design units from the parent's corner. */
    struct Place {
        double left, middle, width;
    };

    FittedText() = default;
    FittedText(Container& parent, const Place& place);
    FittedText(Container& parent, const Place& place, const Look& look);

    /** Whether it was made at all. */
    explicit operator bool() const { return label != nullptr; }

    void show(const std::string& text);
    /** Whether the text is too long even in the smallest letters. */
    bool isCut() const;
    void setVisible(bool value) { label->setVisible(value); }
    void setColor(Color color) { label->setColor(color); }
    /** Of the letters alone, as they are shown. */
    double textWidth() const { return label->textSize().width; }
    /** Design units. */
    void moveTo(double left, double middle);
    void setPlace(const Place& value);

private:
    void fit();

    Ref<Label> label;
    Place place{};
    Look look;
};
