// Every text that the client shows in its own words. The table itself is translations.tsv: one row with both
// languages.
#pragma once
#include <string>
#include <string_view>

class Storage {
public:
    /** The text of a key in the player's language; empty for a key that isn't there. */
    static const std::string& getValue(std::string_view key);

    /** Fills the table; once, at the start. */
    static void addValues();
    /** "tr" enters the Turkish table, everything else the English one. */
    static void addValue(const std::string& key, const std::string& text, std::string_view language = {});
};
