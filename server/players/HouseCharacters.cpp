#include "server/players/HouseCharacters.h"

#include <array>
#include <cstdio>
#include <random>
#include <string>
#include <string_view>

#include "server/players/Player.h"

namespace server {

namespace {

// Female and male names alternate, like the pictures below, so that each picture fits its name.
constexpr std::array<std::string_view, 40> names{
    "Ayşe",  "Mehmet", "Elif",  "Can",    "Zeynep", "Emre",  "Selin", "Deniz",  "Derya", "Kerem",
    "Ece",   "Murat",  "Leyla", "Ozan",   "Nil",    "Baran", "Sevgi", "Hakan",  "İrem",  "Tolga",
    "Pınar", "Kaan",   "Gül",   "Yusuf",  "Defne",  "Onur",  "Melis", "Serkan", "Esra",  "Barış",
    "Ceren", "Umut",   "Şule",  "Volkan", "Nehir",  "Arda",  "Aslı",  "Cem",    "Buse",  "Levent",
};
// Computer players with the same first name get one of these initials after it, as in "Ayşe K."
constexpr std::array<std::string_view, 20> initials{"K", "Y", "D", "B", "T", "A", "Ö", "S", "E", "G",
                                                    "M", "Ç", "R", "U", "P", "H", "V", "N", "F", "Z"};
constexpr std::array portraitsOfWomen{3, 5, 7, 9, 11};
constexpr std::array portraitsOfMen{2, 4, 6, 8, 10, 12};

}  // namespace

void becomeHousePlayer(Player& player, int order) {
    const auto number = static_cast<std::size_t>(order);
    std::minstd_rand chance{static_cast<unsigned>(order) + 1};
    const auto below = [&](int end) { return static_cast<int>(chance() % static_cast<unsigned>(end)); };
    char id[16];
    std::snprintf(id, sizeof id, "h%06d", order);
    player.id = id;
    player.name = names[number % names.size()];
    if (const auto namesakes = number / names.size(); namesakes > 0) {
        player.name += " " + std::string(initials[(namesakes - 1) % initials.size()]) + ".";
    }
    player.isHouse = true;
    player.avatar = number % 2 == 0 ? portraitsOfWomen[number / 2 % portraitsOfWomen.size()]
                                    : portraitsOfMen[number / 2 % portraitsOfMen.size()];
    player.level = 1 + below(30);
    player.wins = player.level * (3 + below(10));
    player.losses = player.level * (5 + below(10));
    player.gold = 10'000 + 500 * below(200);
}

void beginAnew(Player& housePlayer) { becomeHousePlayer(housePlayer, std::stoi(housePlayer.id.substr(1))); }

}  // namespace server
