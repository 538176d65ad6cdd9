#pragma once
#include <algorithm>
#include <cctype>

#include "facades/Vocabulary.h"

/** Our sentences run from left to right, also those that begin with an Arabic name. */
inline std::string fromLeftToRight(const std::string& sentence) {
    const bool isOurs =
        std::ranges::any_of(sentence, [](unsigned char letter) { return std::isalpha(letter); });
    return isOurs && Tools::doesContainArabicLetter(sentence) ? "\u200E" + sentence : sentence;
}
