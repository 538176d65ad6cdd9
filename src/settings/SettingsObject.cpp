#include "settings/SettingsObject.h"

#include <nlohmann/json.hpp>

struct SettingsObject::Json {
    nlohmann::json object = nlohmann::json::object();

    const nlohmann::json* find(const std::string& key) const {
        const auto found = object.find(key);
        return found == object.end() ? nullptr : &*found;
    }
};

SettingsObject::SettingsObject() : json(std::make_unique<Json>()) {}
SettingsObject::~SettingsObject() = default;
SettingsObject::SettingsObject(SettingsObject&&) noexcept = default;
SettingsObject& SettingsObject::operator=(SettingsObject&&) noexcept = default;

SettingsObject SettingsObject::parse(const std::string& text) {
    SettingsObject settings;
    try {
        settings.json->object = nlohmann::json::parse(text);
    } catch (const nlohmann::json::parse_error& error) {
        // The library's own message is not used, because it quotes the file. The file contains the identifier
        // with which a guest signs in.
        throw NoSettings("no JSON from byte " + std::to_string(error.byte) + " on");
    }
    if (!settings.json->object.is_object()) throw NoSettings("JSON, but no object");
    return settings;
}

std::string SettingsObject::toText() const {
    return json->object.dump(2, ' ', false, nlohmann::json::error_handler_t::replace);
}

std::optional<std::string> SettingsObject::text(const std::string& key) const {
    const auto* value = json->find(key);
    return value && value->is_string() ? std::optional(value->get<std::string>()) : std::nullopt;
}
std::optional<double> SettingsObject::number(const std::string& key) const {
    const auto* value = json->find(key);
    return value && value->is_number() ? std::optional(value->get<double>()) : std::nullopt;
}
std::optional<bool> SettingsObject::flag(const std::string& key) const {
    const auto* value = json->find(key);
    return value && value->is_boolean() ? std::optional(value->get<bool>()) : std::nullopt;
}
bool SettingsObject::has(const std::string& key) const { return json->find(key) != nullptr; }

void SettingsObject::set(const std::string& key, const std::string& value) { json->object[key] = value; }
void SettingsObject::set(const std::string& key, double value) { json->object[key] = value; }
void SettingsObject::set(const std::string& key, int value) { json->object[key] = value; }
void SettingsObject::set(const std::string& key, bool value) { json->object[key] = value; }
void SettingsObject::remove(const std::string& key) { json->object.erase(key); }
