#include "server/games/Stacking.h"

#include <algorithm>
#include <stdexcept>

namespace server {

std::vector<int> shuffledFaces(std::vector<int> all, const std::vector<int>& told, Random& random) {
    random.shuffle(all);
    for (const int face : told) {
        if (face == 0) continue;
        const auto found = std::ranges::find(all, face);
        if (found == all.end()) throw std::invalid_argument("the deal has a piece too often");
        all.erase(found);
    }
    std::vector<int> faces = told;
    for (int& face : faces) {
        if (face != 0) continue;
        if (all.empty()) throw std::invalid_argument("the deal has too many pieces");
        face = all.back();
        all.pop_back();
    }
    faces.insert(faces.end(), all.begin(), all.end());
    return faces;
}

}  // namespace server
