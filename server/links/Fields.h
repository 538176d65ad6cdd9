#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

namespace server {

/** What a packet says, by the names that its layout gives. A field that repeats has its name several times.
 */
class Fields {
public:
    using Value = std::variant<std::int64_t, double, std::string>;

    void add(std::string_view name, Value value) { values.emplace_back(name, std::move(value)); }

    bool has(std::string_view name) const { return find(name) != nullptr; }
    /** The first field of that name; a name that the packet does not have is a mistake of the caller. */
    int number(std::string_view name) const;
    bool flag(std::string_view name) const { return number(name) != 0; }
    double real(std::string_view name) const;
    const std::string& text(std::string_view name) const;
    /** A text for others to read; nothing in it can make it look like somebody else's. */
    std::string line(std::string_view name) const;
    std::vector<int> numbers(std::string_view name) const;
    std::vector<std::string> texts(std::string_view name) const;

    /** The last one so far: while reading, what the next fields depend on. */
    const Value* latest(std::string_view name) const;
    std::string described(bool withTexts = true) const;

private:
    const Value* find(std::string_view name) const;
    const Value& get(std::string_view name) const;

    std::vector<std::pair<std::string, Value>> values;
};

}  // namespace server
