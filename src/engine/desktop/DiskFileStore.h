#pragma once
#include <filesystem>

#include "engine/Platform.h"

namespace engine {

/** Small files in one folder of the player's, readable by the player only. */
class DiskFileStore : public FileStore {
public:
    explicit DiskFileStore(std::filesystem::path folder) : folder(std::move(folder)) {}

    bool exists(const std::string& name) const override;
    std::string read(const std::string& name) const override;
    void write(const std::string& name, std::string_view content) override;
    void remove(const std::string& name) override;
    /** A lock of the system's, which also goes when its holder crashes. Whoever holds it may ask again. None
     * while another client doesn't let go of it: then nothing can be written, as on a full disk. */
    std::shared_ptr<void> lock() override;

private:
    std::filesystem::path fileOf(const std::string& name) const;
    bool waitFor(int descriptor);
    void refuseWhileHeldElsewhere() const;

    std::filesystem::path folder;
    std::weak_ptr<void> held;
    bool isHeldElsewhere = false;
};

/** `$XDG_DATA_HOME/masa/<edition>`, by default below `~/.local/share`; never below the current folder, or
 * each would hold another guest. */
std::filesystem::path dataFolder(const std::string& edition);

}  // namespace engine
