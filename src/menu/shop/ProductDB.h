// The products that the shops offer. The shop of the landscape games is MagazaAbilityBuyOkeyS, and the shop
// of Pişti is MagazaAbilityBuyS.
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

struct ProductInfo {
    /** The product's name in the app store. It is also the key of the title in the text table. */
    std::string productID;
    std::string productPrice;

    std::string getTitle() const;
};

/** All products of this edition and their prices. */
class ProductDB {
public:
    static ProductDB& getInstance();

    const ProductInfo* findProductWithProductID(std::string_view id) const;

    static constexpr std::string_view productIDShield1W = "shield1w", productIDShield1M = "shield1m",
                                      productIDShield3M = "shield3m";
    static constexpr std::string_view productIDVip1W = "vip1w", productIDVip1M = "vip1m",
                                      productIDVip3M = "vip3m";
    static constexpr std::string_view productIDGold[] = {"gold1", "gold2", "gold3",
                                                         "gold4", "gold5", "gold6"};
    // These products have a special name in Apple's app store. On iOS, the functions return this name. On all
    // other devices, they return the usual name.
    static std::string productIDShield6M();
    static std::string productIDVip6M();
    static std::string productIDBoost1W();
    static std::string productIDBoost1M();
    static std::string productIDBoost3M();
    static std::string productIDBoost6M();

    std::vector<ProductInfo> products;

private:
    ProductDB();
};
