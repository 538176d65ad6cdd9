#pragma once
#include <string>

/** The web addresses of players' pictures in the social network and in our own picture cache. `id` is the
 * player's ID in the social network. */
class PictureLinks {
public:
    static std::string square(const std::string& id);
    static std::string normal(const std::string& id);
    static std::string squareCached(const std::string& id);
    static std::string normalCached(const std::string& id);
};
