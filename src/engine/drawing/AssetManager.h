#pragma once
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/drawing/Texture.h"
#include "engine/tree/Owner.h"

namespace engine {

/** A page of pixels, and the pictures that are stored on it. */
struct Atlas {
    std::shared_ptr<TexturePage> page;
    std::map<std::string, TextureRef, std::less<>> regions;

    /** Returns the picture with this name, or null. */
    TextureRef region(std::string_view name) const;
};

/**
 * Loads atlases in batches. Each atlas consists of two files: a `.png` with the pixels and an `.xml` that
 * describes them. The pixels are read when they are first drawn.
 */
class AssetManager : public Owner {
public:
    /** Adds one file of an atlas to the next batch. The path is relative to the install directory. */
    void enqueue(const std::string& file) { waiting.push_back(file); }
    /** Loads all files that were added, and calls `progress` with the finished share. These calls are made on
     * the main thread, after load() has returned. Only the last one has the value 1, even if some files
     * failed. */
    void load(std::function<void(double)> progress);
    /** Reads the description of an atlas at once. The pixels are ready when the atlas is first drawn. */
    Atlas loadNow(const std::string& description);

    TextureRef region(std::string_view name) const;
    /** Messages about files that couldn't be read, and about pictures with the same name. */
    const std::vector<std::string>& faults() const { return found; }

private:
    void keep(Atlas atlas);

    std::vector<std::string> waiting;
    std::vector<std::string> found;
    std::map<std::string, TextureRef, std::less<>> regions;
};

}  // namespace engine
