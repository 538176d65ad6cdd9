#pragma once
#include "ui/FittedText.h"

/** A coin with an amount of gold beside it. */
class GoldAmount {
public:
    /** Sizes and distances are in design units. */
    struct Look {
        /** Text sizes. The usual size is the first one, the smallest size is the last one. */
        std::vector<double> sizes{22, 18, 15};
        double coin = 30, gap = 10;
        /** The greatest width of the text. */
        double width = 150;
        Color color = 0xFFDF01;
    };

    GoldAmount() = default;
    /** `place` is the left edge of the coin and the vertical middle of coin and text. */
    GoldAmount(Container& parent, Point place, const Look& look);
    GoldAmount(Container& parent, Point place) : GoldAmount(parent, place, Look{}) {}

    void show(const std::string& amount);
    void setVisible(bool value);
    void moveTo(Point place);
    /** Moves coin and text so that `middle` is the middle of both together. */
    void centreOn(Point middle);

private:
    Look look;
    Ref<Image> coin;
    FittedText text;
};
