// The cards for products and explanations in the shop of the landscape games.
#pragma once
#include "facades/Vocabulary.h"

/** The card of a product. It has a header, a picture and a button with the price. */
class MagazaAbilityBuyProductSlotS : public Control {
public:
    struct Look {
        /** Gold packs have a different background. */
        bool isGold = false;
        const engine::TextureRef* picture = nullptr;
        /** In design units. `pictureRaise` is the distance by which the picture is moved up. */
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

/** The card that lists the advantages of a membership. */
class MagazaAbilityBuyProductExplanationSlotS : public Control {
public:
    MagazaAbilityBuyProductExplanationSlotS(std::string header, std::vector<std::string> lines);

protected:
    void initialize() override;

private:
    const std::string header;
    const std::vector<std::string> lines;
};
