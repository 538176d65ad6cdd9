#pragma once
#include <string>

/** Where a player's picture lies, by the id in the social network: there, or in our own cache. */
class PictureLinks {
public:
    static std::string square(const std::string& id);
    static std::string normal(const std::string& id);
    static std::string squareCached(const std::string& id);
    static std::string normalCached(const std::string& id);
};
