#include "engine/desktop/DiskFileStore.h"

#include <fcntl.h>
#include <unistd.h>

#include <cstdlib>
#include <fstream>
#include <stdexcept>
#include <system_error>

namespace engine {

std::filesystem::path dataFolder(const std::string& edition) {
    const char* data = std::getenv("XDG_DATA_HOME");
    const char* home = std::getenv("HOME");
    const std::filesystem::path base = data && *data
                                           ? std::filesystem::path(data)
                                           : std::filesystem::path(home ? home : ".") / ".local/share";
    return base / "masa" / edition;
}

std::filesystem::path DiskFileStore::fileOf(const std::string& name) const {
    if (name.empty() || name.find('/') != std::string::npos || name.starts_with('.'))
        throw std::runtime_error("not a file name: " + name);
    return folder / name;
}

bool DiskFileStore::exists(const std::string& name) const {
    std::error_code ignored;
    return std::filesystem::exists(fileOf(name), ignored);
}

std::string DiskFileStore::read(const std::string& name) const {
    std::ifstream file(fileOf(name), std::ios::binary);
    if (!file) throw std::runtime_error("cannot read " + name);
    return {std::istreambuf_iterator<char>(file), {}};
}

void DiskFileStore::write(const std::string& name, std::string_view content) {
    const std::filesystem::path file = fileOf(name);
    std::filesystem::create_directories(folder);
    const std::string fresh = file.string() + ".new";
    const auto fail = [&](int descriptor) {
        const int reason = errno;
        if (descriptor >= 0) ::close(descriptor);
        ::unlink(fresh.c_str());
        throw std::system_error(reason, std::generic_category(), "cannot write " + name);
    };

    const int descriptor = ::open(fresh.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
    if (descriptor < 0) fail(descriptor);
    for (std::string_view rest = content; !rest.empty();) {
        const ssize_t written = ::write(descriptor, rest.data(), rest.size());
        if (written < 0) fail(descriptor);
        rest.remove_prefix(static_cast<std::size_t>(written));
    }
    // On the disk before it takes the old one's place, or a power cut could leave an empty file.
    if (::fsync(descriptor) != 0) fail(descriptor);
    if (::close(descriptor) != 0) fail(-1);
    if (::rename(fresh.c_str(), file.c_str()) != 0) fail(-1);
}

void DiskFileStore::remove(const std::string& name) { std::filesystem::remove(fileOf(name)); }

}  // namespace engine
