#pragma once
#include <functional>
#include <future>
#include <map>

#include "engine/Platform.h"

namespace engine {

/**
 * Keeps secrets in the desktop's secret service. If there is no service, or if it doesn't answer, the secrets
 * are kept only until the program ends.
 */
class SecretServiceStore : public CredentialStore {
public:
    explicit SecretServiceStore(std::string edition) : edition(std::move(edition)) {}
    /** Waits a moment, so that the service can save the last change. */
    ~SecretServiceStore() override;

    std::optional<std::string> get(const std::string& name) override;
    void set(const std::string& name, const std::string& secret) override;
    void remove(const std::string& name) override;

private:
    /** Runs the call on another thread, after all earlier calls. In another order, a removed secret could
     * be stored again. */
    void change(std::function<void()> call);

    std::string edition;
    std::shared_future<void> lastChange;
    /** The secrets that were read or changed since the program started. A removed secret has no value. */
    std::map<std::string, std::optional<std::string>> known;
};

}  // namespace engine
