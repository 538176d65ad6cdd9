#pragma once
#include <filesystem>
#include <string>
#include <vector>

#include "Picture.h"

/** The pictures of one sheet, and the two files made of them: `name.png` and its description `name.xml`. */
struct Atlas {
    std::string name;
    std::vector<Picture> pictures;
    /** Of everything that went in; the description carries it, so that an unchanged atlas is left alone. */
    std::string fingerprint;
    int width = 0, height = 0;

    bool isUpToDate(const std::filesystem::path& folder) const;
    /** Throws when the pictures don't fit on one page. */
    void pack();
    void write(const std::filesystem::path& folder) const;
};
