// All texts of the client. They are stored in translations.tsv, where each row has the Turkish and
// the English text.
#pragma once
#include <initializer_list>
#include <string>
#include <string_view>

class Storage {
public:
    /** The text of a key in the player's language, or an empty text if the key doesn't exist. */
    static const std::string& getValue(std::string_view key);
    /** The text of a key, with the values in place of {1}, {2} and so on. Braces inside a value aren't
     * replaced. */
    static std::string fill(std::string_view key, std::initializer_list<std::string_view> values);

    /** Loads all texts. Called once, when the program starts. */
    static void addValues();
    /** With the language "tr" the text is added to the Turkish table, otherwise to the English one. */
    static void addValue(const std::string& key, const std::string& text, std::string_view language = {});
};
