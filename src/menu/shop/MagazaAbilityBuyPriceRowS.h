#pragma once
#include "facades/Vocabulary.h"

struct ProductInfo;

/** A row for one product in Pişti's shop, with a title, a price and a button. A long
 * title makes the row higher. */
class MagazaAbilityBuyPriceRowS : public Control {
public:
    /** If `product` is null, the row has neither a title nor a price. */
    explicit MagazaAbilityBuyPriceRowS(const ProductInfo* product);

protected:
    void initialize() override;

private:
    const std::string title, price;
};
