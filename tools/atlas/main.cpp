// Draws the SVG pictures of a folder and packs them into the atlases that the programs load.
// usage: atlas-packer DRAWN-PICTURES ATLASES   (the environment variable FONTCONFIG_FILE selects the fonts)
#include <atomic>
#include <cstdio>
#include <exception>
#include <fstream>
#include <iostream>
#include <iterator>
#include <map>
#include <mutex>
#include <sstream>
#include <thread>

#include "Atlas.h"

namespace {
// Increase this number after a change of the packer's output, so that all atlases are made again.
constexpr int formatVersion = 5;

std::string contents(const std::filesystem::path& path) {
    std::ifstream in(path, std::ios::binary);
    return {std::istreambuf_iterator<char>(in), {}};
}

/** Adds the text to an FNV-1a hash, which is the same on every machine. */
void addTo(std::uint64_t& hash, const std::string& text) {
    for (const unsigned char c : text) hash = (hash ^ c) * 0x100000001b3;
}

std::vector<Atlas> readList(const std::filesystem::path& folder) {
    std::map<std::string, Atlas> atlases;
    std::map<std::string, std::uint64_t> hashes;
    std::ifstream list(folder / "pictures.tsv");
    for (std::string line; std::getline(list, line);) {
        std::istringstream fields(line);
        std::string atlas, file;
        Picture picture;
        std::getline(fields, atlas, '\t');
        std::getline(fields, picture.region, '\t');
        fields >> picture.width >> picture.height >> picture.density >> file;
        if (file.empty()) continue;  // this picture hasn't been drawn yet
        picture.source = folder / file;
        std::uint64_t& hash = hashes.try_emplace(atlas, 0xcbf29ce484222325 + formatVersion).first->second;
        addTo(hash, line);
        addTo(hash, contents(picture.source));
        atlases[atlas].pictures.push_back(std::move(picture));
    }
    std::vector<Atlas> result;
    for (auto& [name, atlas] : atlases) {
        atlas.name = name;
        atlas.fingerprint = std::to_string(hashes[name]);
        result.push_back(std::move(atlas));
    }
    return result;
}

/** Calls `job` with each number below `count`, on all processor cores. After an error no more jobs are
 * started, and the error is thrown. */
template <class Job>
void inParallel(std::size_t count, Job job) {
    std::atomic<std::size_t> next = 0;
    std::exception_ptr error;
    std::mutex guard;
    std::vector<std::jthread> workers;
    for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
        workers.emplace_back([&] {
            try {
                for (std::size_t n; (n = next++) < count;) job(n);
            } catch (...) {
                const std::scoped_lock lock(guard);
                error = std::current_exception();
                next = count;
            }
        });
    workers.clear();
    if (error) std::rethrow_exception(error);
}
}  // namespace

int main(int count, char** arguments) try {
    if (count != 3) {
        std::cerr << "usage: atlas-packer DRAWN-PICTURES ATLASES\n";
        return 2;
    }
    const std::filesystem::path target = arguments[2];
    create_directories(target);
    std::vector<Atlas> atlases = readList(arguments[1]);
    std::erase_if(atlases, [&](const Atlas& atlas) { return atlas.isUpToDate(target); });

    std::vector<Picture*> pictures;
    for (Atlas& atlas : atlases)
        for (Picture& picture : atlas.pictures) pictures.push_back(&picture);
    inParallel(pictures.size(), [&](std::size_t i) { render(*pictures[i]); });
    inParallel(atlases.size(), [&](std::size_t i) {
        atlases[i].pack();
        atlases[i].write(target);
    });
    for (const Atlas& atlas : atlases)
        std::printf("%s: %zu pictures, %d x %d\n", atlas.name.c_str(), atlas.pictures.size(), atlas.width,
                    atlas.height);
} catch (const std::exception& error) {
    std::cerr << "atlas-packer: " << error.what() << '\n';
    return 1;
}
