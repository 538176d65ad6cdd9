/*
 * Holds the products of the running edition with their prices and finds them by id. The
 * constructor fills the list once, and the shops then search it through the single instance. Some
 * ids depend on the platform, so the list, the searches and getTitle() must all take them from the
 * same functions, or they won't match. Titles come from the text table under the product's id,
 * except for boosters that also bring points.
 */
#include "menu/shop/ProductDB.h"

#include <fmt/format.h>

#include <algorithm>

#include "facades/C.h"
#include "facades/Start.h"
#include "texts/Storage.h"

namespace {

// On iOS "vip6m" becomes "vip6mIOS". getTitle() looks up the title under this longer name too.
std::string onThisPlatform(std::string id) { return Start::isIOS() ? id + "IOS" : id; }

}  // namespace

std::string ProductDB::productIDShield6M() { return onThisPlatform("shield6m"); }
std::string ProductDB::productIDVip6M() { return onThisPlatform("vip6m"); }
std::string ProductDB::productIDBoost1W() { return onThisPlatform("boost1w"); }
std::string ProductDB::productIDBoost1M() { return onThisPlatform("boost1m"); }
std::string ProductDB::productIDBoost3M() { return onThisPlatform("boost3m"); }
std::string ProductDB::productIDBoost6M() { return onThisPlatform("boost6m"); }

ProductDB& ProductDB::getInstance() {
    // The list is built at the first call, so the edition and the platform are read at that
    // moment.
    static ProductDB theOnlyOne;
    return theOnlyOne;
}

ProductDB::ProductDB() {
    const auto add = [this](std::string_view id, const char* price) {
        products.push_back({std::string(id), price});
    };
    if (Start::isPisti) {
        add(productIDShield1W, "4.49 TL");
        add(productIDShield1M, "12.99 TL");
        add(productIDShield3M, "24.99 TL");
        add(productIDShield6M(), "48.99 TL");
        add(productIDBoost1W(), "6.29 TL");
        add(productIDBoost1M(), "18.99 TL");
        add(productIDBoost3M(), "48.99 TL");
        add(productIDBoost6M(), "84.99 TL");
    }
    const bool isInDollars = Start::isRummy || Start::isGin;
    add(productIDVip1W, isInDollars ? "2 $" : "13 TL");
    add(productIDVip1M, isInDollars ? "5 $" : "35 TL");
    add(productIDVip3M, isInDollars ? "13 $" : "95 TL");
    add(productIDVip6M(), isInDollars ? "23 $" : "165 TL");
    // Pişti sells no gold, so a search for a gold pack returns null there.
    if (Start::isPisti) return;
    // Both price lists run parallel to productIDGold and need an entry for each of its ids. For
    // example, "gold4" costs 15 $ or 100 TL.
    constexpr const char* dollars[] = {"1 $", "3 $", "5 $", "15 $", "50 $", "100 $"};
    constexpr const char* lira[] = {"7 TL", "17 TL", "35 TL", "100 TL", "150 TL", "490 TL"};
    for (std::size_t i = 0; i < std::size(productIDGold); ++i)
        add(productIDGold[i], isInDollars ? dollars[i] : lira[i]);
}

// Returns null if this edition doesn't offer the product. The pointer leads into `products`, so it
// is valid only as long as that vector isn't changed.
const ProductInfo* ProductDB::findProductWithProductID(std::string_view id) const {
    const auto found = std::ranges::find(products, id, &ProductInfo::productID);
    return found == products.end() ? nullptr : &*found;
}

// The list of boosters is made anew at each call, so the title has the rewards that C holds at
// that time.
std::string ProductInfo::getTitle() const {
    // A point booster can also add points to the player's account at once. In this case the client composes
    // the title, because the server decides the number of points.
    const struct {
        std::string id;
        const char* duration;
        double points;
    } boosts[] = {{ProductDB::productIDBoost1W(), "simple1w", C::boost_point_reward_1week},
                  {ProductDB::productIDBoost1M(), "simple1m", C::boost_point_reward_1month},
                  {ProductDB::productIDBoost3M(), "simple3m", C::boost_point_reward_3month},
                  {ProductDB::productIDBoost6M(), "simple6m", C::boost_point_reward_6month}};
    // A booster without points isn't treated specially and gets its title from the text table,
    // like the other products.
    for (const auto& [id, duration, points] : boosts)
        if (productID == id && points != 0)
            return fmt::format("{} {} {} {}", Storage::getValue(duration), Storage::getValue("and"), points,
                               Storage::getValue("Points"));
    return Storage::getValue(productID);
}
