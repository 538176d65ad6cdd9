// Every text that the client shows in its own words. The table itself is translations.tsv: one row with both
// languages.
#pragma once
#include <initializer_list>
#include <string>
#include <string_view>

class Storage {
public:
    /** The text of a key in the player's language; empty for a key that isn't there. */
    static const std::string& getValue(std::string_view key);
    /** The same with the values in place of {1}, {2} and so on. What a value contains stays as it is. */
    static std::string fill(std::string_view key, std::initializer_list<std::string_view> values);

    /** Fills the table; once, at the start. */
    static void addValues();
    /** "tr" enters the Turkish table, everything else the English one. */
    static void addValue(const std::string& key, const std::string& text, std::string_view language = {});
};
