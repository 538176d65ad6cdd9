#pragma once
#include <filesystem>

#include "engine/Platform.h"

namespace engine {

/** Small files in one of the player's folders. No other user of the machine can read them. */
class DiskFileStore : public FileStore {
public:
    explicit DiskFileStore(std::filesystem::path folder) : folder(std::move(folder)) {}

    bool exists(const std::string& name) const override;
    std::string read(const std::string& name) const override;
    void write(const std::string& name, std::string_view content) override;
    void remove(const std::string& name) override;
    /** Locks the files against other clients. This client may call lock() again while it holds the lock. The
     * system releases the lock if the client crashes. Returns null if another client doesn't release the lock
     * in time. Nothing can be written then, as on a full disk. */
    std::shared_ptr<void> lock() override;

private:
    std::filesystem::path fileOf(const std::string& name) const;
    bool waitFor(int descriptor);
    void refuseWhileHeldElsewhere() const;

    std::filesystem::path folder;
    std::weak_ptr<void> held;
    bool isHeldElsewhere = false;
};

/** Returns `$XDG_DATA_HOME/masa/<edition>`, or `~/.local/share/masa/<edition>` by default. A relative path in
 * the environment is ignored. With a relative path, the client wouldn't find its saved data when it is
 * started from another folder. */
std::filesystem::path dataFolder(const std::string& edition);

}  // namespace engine
