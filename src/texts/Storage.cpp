#include "texts/Storage.h"

#include "settings/PersistentData.h"

extern const std::string_view textTable;  // the contents of translations.tsv, compiled into the program

namespace {

using Texts = std::map<std::string, std::string, std::less<>>;
Texts turkish, english;

std::string_view takeUntil(std::string_view& rest, char end) {
    const std::string_view taken = rest.substr(0, rest.find(end));
    rest.remove_prefix(std::min(rest.size(), taken.size() + 1));
    return taken;
}

/** Removes the quotes around a text of the table, and turns each \n into a line break. The quotes make spaces
 * at the ends of a text visible. */
std::string plain(std::string_view quoted) {
    std::string text(quoted.substr(1, quoted.size() - 2));
    for (auto found = text.find("\\n"); found != text.npos; found = text.find("\\n", found))
        text.replace(found, 2, "\n");
    return text;
}

}  // namespace

void Storage::addValues() {
    std::string_view rest = textTable;
    takeUntil(rest, '\n');  // skips the row with the titles of the columns
    while (!rest.empty()) {
        std::string_view row = takeUntil(rest, '\n');
        const std::string key(takeUntil(row, '\t'));
        addValue(key, plain(takeUntil(row, '\t')), PersistentData::languageStringTR);
        addValue(key, plain(row), PersistentData::languageStringEN);
    }
}

void Storage::addValue(const std::string& key, const std::string& text, std::string_view language) {
    (language == PersistentData::languageStringTR ? turkish : english)[key] = text;
}

const std::string& Storage::getValue(std::string_view key) {
    static const std::string missing;
    const Texts& texts =
        PersistentData::getLanguage() == PersistentData::languageStringTR ? turkish : english;
    const auto found = texts.find(key);
    return found == texts.end() ? missing : found->second;
}

std::string Storage::fill(std::string_view key, std::initializer_list<std::string_view> values) {
    std::string_view rest = getValue(key);
    std::string filled(takeUntil(rest, '{'));
    while (!rest.empty()) {
        const auto place = std::size_t(takeUntil(rest, '}').front() - '1');
        if (place < values.size()) filled += std::data(values)[place];
        filled += takeUntil(rest, '{');
    }
    return filled;
}
