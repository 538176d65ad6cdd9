#pragma once
#include "ui/FittedText.h"

/** A coin with an amount of gold beside it. */
class GoldAmount {
public:
    /** Design units. */
    struct Look {
        /** Of the text, from the usual one to the smallest. */
        std::vector<double> sizes{22, 18, 15};
        double coin = 30, gap = 10;
        /** For the text. */
        double width = 150;
        Color color = 0xFFDF01;
    };

    GoldAmount() = default;
    /** The coin's left edge, and the middle of both. */
    GoldAmount(Container& parent, Point place, const Look& look);
    GoldAmount(Container& parent, Point place) : GoldAmount(parent, place, Look{}) {}

    void show(const std::string& amount);
    void setVisible(bool value);
    void moveTo(Point place);
    /** Coin and text together, round that line. */
    void centreOn(Point middle);

private:
    Look look;
    Ref<Image> coin;
    FittedText text;
};
