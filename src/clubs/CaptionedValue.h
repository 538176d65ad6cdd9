#pragma once
#include "ui/FittedText.h"

/** A caption and its value on one line, such as "Member count: 34 / 50". The caption has a paler colour. */
class CaptionedValue {
public:
    CaptionedValue() = default;
    CaptionedValue(Container& parent, const FittedText::Place& place, double size,
                   TextAlign align = TextAlign::left);

    void show(const std::string& caption, const std::string& value);
    /** The right end of the text, measured from the parent's left edge. */
    double end() const;

private:
    Ref<Label> caption, value;
    FittedText::Place place{};
    double size = 0;
    TextAlign align = TextAlign::left;
};
