#include "settings/Deployment.h"

#include <fstream>
#include <iterator>

extern const std::string_view deploymentDefaults;  // the content of config/masa.conf

namespace {

using Values = std::map<std::string, std::string, std::less<>>;

std::string_view trimmed(std::string_view text) {
    constexpr std::string_view blanks = " \t\r";
    const auto start = text.find_first_not_of(blanks);
    if (start == text.npos) return {};
    return text.substr(start, text.find_last_not_of(blanks) - start + 1);
}

void readInto(Values& values, std::string_view text) {
    std::string section;
    for (int number = 1; !text.empty(); ++number) {
        const std::string_view line = trimmed(text.substr(0, text.find('\n')));
        text.remove_prefix(
            std::min(text.size(), text.find('\n') == text.npos ? text.size() : text.find('\n') + 1));
        const auto equals = line.find('=');
        if (line.empty() || line.front() == '#') continue;
        if (line.front() == '[' && line.back() == ']')
            section = line.substr(1, line.size() - 2);
        else if (equals != line.npos)
            values[section + "." + std::string(trimmed(line.substr(0, equals)))] =
                trimmed(line.substr(equals + 1));
        else
            throw std::runtime_error("configuration, line " + std::to_string(number) +
                                     ": neither [section] nor key = value");
    }
}

Values& values() {
    static Values all = [] {
        Values defaults;
        readInto(defaults, deploymentDefaults);
        return defaults;
    }();
    return all;
}

}  // namespace

std::string Deployment::value(std::string_view section, std::string_view key) {
    const auto found = values().find(std::string(section) + "." + std::string(key));
    return found == values().end() ? std::string() : found->second;
}

void Deployment::readFile(const std::string& path) {
    std::ifstream file(path);
    if (!file) throw std::runtime_error("can't read the configuration " + path);
    readText(std::string(std::istreambuf_iterator<char>(file), {}));
}

void Deployment::readText(std::string_view text) { readInto(values(), text); }
