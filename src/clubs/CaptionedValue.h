#pragma once
#include "ui/FittedText.h"

/** "Member count: 34 / 50" on one line: the caption stays behind the value. */
class CaptionedValue {
public:
    CaptionedValue() = default;
    CaptionedValue(Container& parent, const FittedText::Place& place, double size,
                   TextAlign align = TextAlign::left);

    void show(const std::string& caption, const std::string& value);
    /** Where the text ends, from the parent's corner. */
    double end() const;

private:
    Ref<Label> caption, value;
    FittedText::Place place{};
    double size = 0;
    TextAlign align = TextAlign::left;
};
