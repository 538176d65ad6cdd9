#pragma once
#include <algorithm>
#include <cctype>

#include "facades/Vocabulary.h"

/** Makes a sentence of Latin and Arabic letters run from left to right. Otherwise a sentence that begins with
 * an Arabic name would run from right to left. */
inline std::string fromLeftToRight(const std::string& sentence) {
    const bool isOurs =
        std::ranges::any_of(sentence, [](unsigned char letter) { return std::isalpha(letter); });
    return isOurs && Tools::doesContainArabicLetter(sentence) ? "\u200E" + sentence : sentence;
}
