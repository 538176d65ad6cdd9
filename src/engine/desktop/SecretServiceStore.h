#pragma once
#include <functional>
#include <future>
#include <map>

#include "engine/Platform.h"

namespace engine {

/** Secrets in the desktop's secret service. Without one, or when it doesn't answer, they live for the run. */
class SecretServiceStore : public CredentialStore {
public:
    explicit SecretServiceStore(std::string edition) : edition(std::move(edition)) {}
    /** Gives the service a moment for what was changed last. */
    ~SecretServiceStore() override;

    std::optional<std::string> get(const std::string& name) override;
    void set(const std::string& name, const std::string& secret) override;
    void remove(const std::string& name) override;

private:
    /** On another thread, one after the other: a secret that was removed must not come back. */
    void change(std::function<void()> call);

    std::string edition;
    std::shared_future<void> lastChange;
    /** What is known of this run; nothing for a name that was removed. */
    std::map<std::string, std::optional<std::string>> known;
};

}  // namespace engine
