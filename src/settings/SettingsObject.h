#pragma once
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

/** The text doesn't contain valid settings. The message names the position of the fault, but never
 * quotes the text. */
struct NoSettings : std::runtime_error {
    using std::runtime_error::runtime_error;
};

/** A JSON object of numbers, texts and flags. Keys that this version doesn't know are kept. */
class SettingsObject {
public:
    SettingsObject();
    ~SettingsObject();
    SettingsObject(SettingsObject&&) noexcept;
    SettingsObject& operator=(SettingsObject&&) noexcept;

    /** Throws NoSettings if the text isn't a complete JSON object. */
    static SettingsObject parse(const std::string& text);
    std::string toText() const;

    /** These functions return nothing if the key is missing or its value has another type. */
    std::optional<std::string> text(const std::string& key) const;
    std::optional<double> number(const std::string& key) const;
    std::optional<bool> flag(const std::string& key) const;
    bool has(const std::string& key) const;
    void set(const std::string& key, const std::string& value);
    void set(const std::string& key, double value);
    void set(const std::string& key, int value);
    void set(const std::string& key, bool value);
    void set(const std::string& key, const char* value) { set(key, std::string(value)); }
    void remove(const std::string& key);

private:
    struct Json;
    std::unique_ptr<Json> json;
};
