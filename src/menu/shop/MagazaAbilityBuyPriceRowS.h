#pragma once
#include "facades/Vocabulary.h"

struct ProductInfo;

/** A product in Pişti's shop: its title, its price and a button. It is as high as its title needs. */
class MagazaAbilityBuyPriceRowS : public Control {
public:
    /** Without one the row stays empty. */
    explicit MagazaAbilityBuyPriceRowS(const ProductInfo* product);

protected:
    void initialize() override;

private:
    const std::string title, price;
};
