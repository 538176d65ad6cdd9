#pragma once
#include "facades/Vocabulary.h"

/**
 * The name, colour and pictures of each weekly league. Level 0 is bronze and 5 is diamond. Any other number
 * is treated as diamond.
 */
class LeagueSigns {
public:
    /** For example "Altın" (gold). */
    static const std::string& getLeagueNameOnly(int level);
    /** For example "Altın Ligi" (gold league). */
    static std::string getLeagueString(int level);
    /** For example "Altın Madalya" (gold medal). */
    static std::string getLeagueMedalString(int level);
    static Color getLeagueColor(int level);
    /** The star in its natural size. */
    static Ref<Image> getStarImage(int level);
    /** A smaller star, for places of up to 60 design units. */
    static Ref<Image> getSmallStarImage(int level);
    /** `height` is in design units. */
    static Ref<Image> getMedalImage(int level, double height);
};
