// What lies in the strip of the landscape shop.
#pragma once
#include "facades/Vocabulary.h"

/** A product: what one gets, its picture if its ground has none, and the price on a button. */
class MagazaAbilityBuyProductSlotS : public Control {
public:
    struct Look {
        /** Gold packs have a ground of their own. */
        bool isGold = false;
        const engine::TextureRef* picture = nullptr;
        /** Design units, as the next. */
        Size pictureSize;
        double pictureRaise = 0;
    };
    MagazaAbilityBuyProductSlotS(std::string header, std::string price, const Look& look);

protected:
    void initialize() override;

private:
    const std::string header, price;
    const Look look;
};

/** A list of advantages. */
class MagazaAbilityBuyProductExplanationSlotS : public Control {
public:
    MagazaAbilityBuyProductExplanationSlotS(std::string header, std::vector<std::string> lines);

protected:
    void initialize() override;

private:
    const std::string header;
    const std::vector<std::string> lines;
};
