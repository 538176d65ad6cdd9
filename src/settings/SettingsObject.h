#pragma once
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

/** A text that should be settings and isn't. Tells where, never what stood there. */
struct NoSettings : std::runtime_error {
    using std::runtime_error::runtime_error;
};

/** One JSON object of numbers, texts and flags. Keys that we don't know survive. */
class SettingsObject {
public:
    SettingsObject();
    ~SettingsObject();
    SettingsObject(SettingsObject&&) noexcept;
    SettingsObject& operator=(SettingsObject&&) noexcept;

    /** Throws NoSettings unless the text is one whole object. */
    static SettingsObject parse(const std::string& text);
    std::string toText() const;

    /** Nothing for a key that is missing or holds something of another kind. */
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
