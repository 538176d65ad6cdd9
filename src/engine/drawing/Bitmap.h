#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <vector>

namespace engine {

/** Pixels of four bytes: red, green, blue and alpha. The colours aren't multiplied by alpha. */
struct Bitmap {
    int width = 0, height = 0;
    std::vector<std::uint8_t> pixels;

    Bitmap() = default;
    Bitmap(int width, int height) : width(width), height(height), pixels(std::size_t(4) * width * height) {}
    std::uint8_t* at(int x, int y) { return &pixels[std::size_t(4) * (std::size_t(y) * width + x)]; }
    const std::uint8_t* at(int x, int y) const {
        return &pixels[std::size_t(4) * (std::size_t(y) * width + x)];
    }
};

/** Reads a PNG or JPEG picture and recognises the format by the content. Throws std::runtime_error for other
 * files, and for pictures with a side that is longer than the limit. */
Bitmap decodePicture(std::span<const std::uint8_t> file, int longestSide = 4096);
void writePng(const Bitmap& bitmap, const std::string& file);

}  // namespace engine
