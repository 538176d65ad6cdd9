#pragma once
#include <filesystem>
#include <string>
#include <vector>

#include "Picture.h"

/** An atlas is one large page with many pictures. It is stored as `name.png` with
 * the description `name.xml`. */
struct Atlas {
    std::string name;
    std::vector<Picture> pictures;
    /** A hash of all sources of the atlas. It is stored in the description, so that an
     * unchanged atlas isn't made again. */
    std::string fingerprint;
    int width = 0, height = 0;

    bool isUpToDate(const std::filesystem::path& folder) const;
    /** Finds a place for each picture. Throws if the pictures don't fit on one page. */
    void pack();
    void write(const std::filesystem::path& folder) const;
};
