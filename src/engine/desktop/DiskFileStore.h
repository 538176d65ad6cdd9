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

private:
    std::filesystem::path fileOf(const std::string& name) const;

    std::filesystem::path folder;
};

/** `$XDG_DATA_HOME/masa/<edition>`, by default below `~/.local/share`. */
std::filesystem::path dataFolder(const std::string& edition);

}  // namespace engine
