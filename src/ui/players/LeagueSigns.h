#pragma once
#include "facades/Vocabulary.h"

/** Name, colour and pictures of a weekly league: 0 is bronze, 5 and everything else diamond. */
class LeagueSigns {
public:
    /** "Altın" */
    static const std::string& getLeagueNameOnly(int level);
    /** "Altın Ligi" */
    static std::string getLeagueString(int level);
    /** "Altın Madalya" */
    static std::string getLeagueMedalString(int level);
    static Color getLeagueColor(int level);
    /** At its natural size. */
    static Ref<Image> getStarImage(int level);
    /** For places of up to 60 design units. */
    static Ref<Image> getSmallStarImage(int level);
    /** So many design units high. */
    static Ref<Image> getMedalImage(int level, double height);
};
