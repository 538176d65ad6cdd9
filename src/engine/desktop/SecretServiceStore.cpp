#include "engine/desktop/SecretServiceStore.h"

#include <libsecret/secret.h>

#include <future>
#include <thread>

namespace engine {
namespace {

/** The service may ask the player for a password. The game waits no longer than this for a secret. */
constexpr auto longestWait = std::chrono::milliseconds(800);

const SecretSchema& schema() {
    static const SecretSchema ours = [] {
        SecretSchema made{};
        made.name = "masa.credential";
        made.flags = SECRET_SCHEMA_NONE;
        made.attributes[0] = {"edition", SECRET_SCHEMA_ATTRIBUTE_STRING};
        made.attributes[1] = {"name", SECRET_SCHEMA_ATTRIBUTE_STRING};
        return made;
    }();
    return ours;
}

std::optional<std::string> lookUp(const std::string& edition, const std::string& name) {
    gchar* found = secret_password_lookup_sync(&schema(), nullptr, nullptr, "edition", edition.c_str(),
                                               "name", name.c_str(), nullptr);
    if (!found) return std::nullopt;
    std::string secret(found);
    secret_password_free(found);
    return secret;
}

}  // namespace

std::optional<std::string> SecretServiceStore::get(const std::string& name) {
    if (const auto it = known.find(name); it != known.end()) return it->second;
    std::promise<std::optional<std::string>> promise;
    auto answer = promise.get_future();
    std::thread([promise = std::move(promise), edition = edition, name]() mutable {
        promise.set_value(lookUp(edition, name));
    }).detach();
    if (answer.wait_for(longestWait) != std::future_status::ready) return std::nullopt;
    return known[name] = answer.get();
}

void SecretServiceStore::change(std::function<void()> call) {
    std::promise<void> promise;
    const auto previous = std::exchange(lastChange, promise.get_future().share());
    std::thread([promise = std::move(promise), previous, call = std::move(call)]() mutable {
        if (previous.valid()) previous.wait();
        call();
        promise.set_value();
    }).detach();
}

SecretServiceStore::~SecretServiceStore() {
    if (lastChange.valid()) lastChange.wait_for(longestWait);
}

void SecretServiceStore::set(const std::string& name, const std::string& secret) {
    known[name] = secret;
    change([edition = edition, name, secret] {
        secret_password_store_sync(&schema(), SECRET_COLLECTION_DEFAULT, "Masa", secret.c_str(), nullptr,
                                   nullptr, "edition", edition.c_str(), "name", name.c_str(), nullptr);
    });
}

void SecretServiceStore::remove(const std::string& name) {
    known[name] = std::nullopt;
    change([edition = edition, name] {
        secret_password_clear_sync(&schema(), nullptr, nullptr, "edition", edition.c_str(), "name",
                                   name.c_str(), nullptr);
    });
}

}  // namespace engine
