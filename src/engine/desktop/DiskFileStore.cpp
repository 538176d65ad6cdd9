#include "engine/desktop/DiskFileStore.h"

#include <fcntl.h>
#include <pwd.h>
#include <sys/file.h>
#include <unistd.h>

#include <chrono>
#include <cstdlib>
#include <fstream>
#include <stdexcept>
#include <system_error>
#include <thread>

namespace engine {

std::filesystem::path dataFolder(const std::string& edition) {
    const auto fromEnvironment = [](const char* name) {
        const char* value = std::getenv(name);
        return std::filesystem::path(value ? value : "");
    };
    std::filesystem::path base = fromEnvironment("XDG_DATA_HOME");
    if (!base.is_absolute()) {
        std::filesystem::path home = fromEnvironment("HOME");
        if (const passwd* user = home.is_absolute() ? nullptr : ::getpwuid(::getuid())) home = user->pw_dir;
        base = home / ".local/share";
    }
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
    // Only regular files are read, because reading a pipe or a device may never end.
    std::error_code ignored;
    if (!std::filesystem::is_regular_file(fileOf(name), ignored))
        throw std::runtime_error("no plain file: " + name);
    std::ifstream file(fileOf(name), std::ios::binary);
    if (!file) throw std::runtime_error("cannot read " + name);
    return {std::istreambuf_iterator<char>(file), {}};
}

void DiskFileStore::refuseWhileHeldElsewhere() const {
    if (isHeldElsewhere) throw std::runtime_error("another client holds the files");
}

void DiskFileStore::write(const std::string& name, std::string_view content) {
    refuseWhileHeldElsewhere();
    const std::filesystem::path file = fileOf(name);
    // The error is taken as a code. An exception of the library would contain the path, and with it
    // the player's name.
    std::error_code problem;
    std::filesystem::create_directories(folder, problem);
    if (problem) throw std::system_error(problem, "no folder for " + name);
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
    // The new file has to be on the disk before it replaces the old one. Otherwise a power cut could
    // leave an empty file.
    if (::fsync(descriptor) != 0) fail(descriptor);
    if (::close(descriptor) != 0) fail(-1);
    if (::rename(fresh.c_str(), file.c_str()) != 0) fail(-1);
}

void DiskFileStore::remove(const std::string& name) {
    refuseWhileHeldElsewhere();
    std::error_code reason;
    std::filesystem::remove(fileOf(name), reason);
    if (reason) throw std::system_error(reason, "cannot remove " + name);
}

/** Waits until no other client holds the lock, but at most one second. If another client hangs, only the
 * first call waits. Later calls try once. */
bool DiskFileStore::waitFor(int descriptor) {
    using namespace std::chrono;
    const auto end = steady_clock::now() + (isHeldElsewhere ? 0s : 1s);
    while (::flock(descriptor, LOCK_EX | LOCK_NB) != 0) {
        if (steady_clock::now() >= end) return false;
        std::this_thread::sleep_for(5ms);
    }
    return true;
}

std::shared_ptr<void> DiskFileStore::lock() {
    if (auto mine = held.lock()) return mine;
    // An error is ignored here. If the folder can't be made, the lock file can't be opened either.
    std::error_code ignored;
    std::filesystem::create_directories(folder, ignored);
    const int descriptor = ::open((folder / ".lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
    if (descriptor < 0) return nullptr;
    isHeldElsewhere = !waitFor(descriptor);
    if (isHeldElsewhere) {
        ::close(descriptor);
        return nullptr;
    }
    std::shared_ptr<void> mine(this, [descriptor](void*) { ::close(descriptor); });
    held = mine;
    return mine;
}

}  // namespace engine
