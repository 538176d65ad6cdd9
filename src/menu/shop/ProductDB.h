// What the shops sell. Start here, then the three windows that show it.
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

struct ProductInfo {
    /** As the shop of the platform knows it; also the key of its title. */
    std::string productID;
    std::string productPrice;

    std::string getTitle() const;
};

/** Every product of this edition, in the order in which it is offered. */
class ProductDB {
public:
    /** Made when it is first asked for. */
    static ProductDB& getInstance();

    const ProductInfo* findProductWithProductID(std::string_view id) const;

    static constexpr std::string_view productIDShield1W = "shield1w", productIDShield1M = "shield1m",
                                      productIDShield3M = "shield3m";
    static constexpr std::string_view productIDVip1W = "vip1w", productIDVip1M = "vip1m",
                                      productIDVip3M = "vip3m";
    static constexpr std::string_view productIDGold[] = {"gold1", "gold2", "gold3",
                                                         "gold4", "gold5", "gold6"};
    // Apple's shop has names of its own for these.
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
