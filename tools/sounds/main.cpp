// Computes the sounds of the games from a table of layers, without recordings. Every run writes the same
// bytes. usage: sound-maker TABLE FOLDER   (writes FOLDER/NAME.wav)
#include <algorithm>
#include <array>
#include <cmath>
#include <cstdint>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <map>
#include <numbers>
#include <random>
#include <sstream>
#include <stdexcept>
#include <string>
#include <vector>

namespace {
constexpr double rate = 44100;
constexpr double turn = 2 * std::numbers::pi;

/** One layer of a sound. It is read from a row of the sound table. Times are in seconds and pitches
 * in hertz. */
struct Layer {
    std::string kind;
    double start = 0, length = 0, from = 0, to = 0, level = 0, decay = 0;
};

/** One of the tones that an object makes when it is struck. All values are relative
 * to the object's lowest tone. */
struct Partial {
    double pitch, level, decay;
};
const std::map<std::string, std::vector<Partial>> bodies{
    {"wood", {{1, 1, 1}, {1.6, .45, .6}, {2.9, .22, .4}}},
    {"tile", {{1, 1, 1}, {1.47, .5, .8}, {2.11, .3, .5}}},
    {"marimba", {{1, 1, 1}, {3.93, .24, .22}, {9.2, .06, .08}}},
    {"bell", {{1, 1, 1}, {2, .35, .7}, {3.01, .18, .4}, {4.2, .08, .25}}},
    {"pop", {{1, 1, 1}, {2, .12, .5}}},
};

using Samples = std::vector<double>;

/** The volume at a time within the layer. The sound begins softly within a millisecond, because a sudden
 * start would be heard as a click. Then it fades. */
double envelope(double time, const Layer& layer) {
    const double left = layer.length - time;
    return std::min({1.0, time * 1500, left * 200}) * std::exp(-time / layer.decay);
}

void strike(Samples& sound, const Layer& layer, const Partial& partial) {
    double phase = 0;
    const auto first = std::size_t(layer.start * rate), count = std::size_t(layer.length * rate);
    for (std::size_t i = 0; i < count; ++i) {
        const double time = i / rate;
        const double pitch =
            layer.from * std::pow(layer.to / layer.from, time / layer.length) * partial.pitch;
        phase += turn * pitch / rate;
        const double fading = std::exp(-time / layer.decay * (1 / partial.decay - 1));
        sound[first + i] += layer.level * partial.level * envelope(time, layer) * fading * std::sin(phase);
    }
}

/** Adds noise around a pitch that moves from one value to another. This sounds
 * like paper, clicks or shakers. */
void rustle(Samples& sound, const Layer& layer) {
    std::mt19937 random(1);
    double low = 0, band = 0;
    const auto first = std::size_t(layer.start * rate), count = std::size_t(layer.length * rate);
    for (std::size_t i = 0; i < count; ++i) {
        const double time = i / rate;
        const double pitch = layer.from * std::pow(layer.to / layer.from, time / layer.length);
        const double step = 2 * std::sin(turn / 2 * pitch / rate);
        const double input = random() / 2147483648.0 - 1;
        low += step * band;
        band += step * (input - low - .8 * band);
        sound[first + i] += layer.level * envelope(time, layer) * band;
    }
}

Samples make(const std::vector<Layer>& layers) {
    double end = 0, peak = 0;
    for (const Layer& layer : layers) end = std::max(end, layer.start + layer.length);
    Samples sound(std::size_t(end * rate) + 1);
    for (const Layer& layer : layers) {
        if (layer.kind == "peak")
            peak = std::pow(10, layer.level / 20);
        else if (layer.kind == "noise")
            rustle(sound, layer);
        else
            for (const Partial& partial : bodies.at(layer.kind)) strike(sound, layer, partial);
    }
    double loudest = 0;
    for (const double sample : sound) loudest = std::max(loudest, std::abs(sample));
    for (double& sample : sound) sample *= peak / loudest;
    return sound;
}

void writeWave(const Samples& sound, const std::filesystem::path& path) {
    std::ofstream out(path, std::ios::binary);
    const auto number = [&](std::uint32_t value, int bytes) {
        for (int i = 0; i < bytes; ++i) out.put(char(value >> 8 * i));
    };
    const auto bytes = std::uint32_t(sound.size() * 2);
    out << "RIFF", number(36 + bytes, 4), out << "WAVEfmt ", number(16, 4);
    number(1, 2), number(1, 2), number(rate, 4), number(rate * 2, 4), number(2, 2), number(16, 2);
    out << "data", number(bytes, 4);
    for (const double sample : sound) number(std::uint32_t(std::lround(sample * 32767)), 2);
    if (!out.flush()) throw std::runtime_error(path.string() + " can't be written");
}

std::map<std::string, std::vector<Layer>> readTable(const std::filesystem::path& path) {
    std::ifstream in(path);
    std::string line;
    std::getline(in, line);  // the headings of the table
    std::map<std::string, std::vector<Layer>> sounds;
    while (std::getline(in, line)) {
        std::istringstream fields(line);
        std::string name, kind, field;
        std::getline(fields, name, '\t');
        std::getline(fields, kind, '\t');
        std::array<double, 6> numbers{};
        for (double& number : numbers)
            if (std::getline(fields, field, '\t') && !field.empty()) number = std::stod(field);
        const auto [start, length, from, to, level, decay] = numbers;
        sounds[name].push_back({kind, start / 1000, length / 1000, from, to, level, decay / 1000});
    }
    if (sounds.empty()) throw std::runtime_error(path.string() + " holds no sounds");
    return sounds;
}
}  // namespace

int main(int count, char** arguments) try {
    if (count != 3) {
        std::cerr << "usage: sound-maker TABLE FOLDER\n";
        return 2;
    }
    std::filesystem::create_directories(arguments[2]);
    for (const auto& [name, layers] : readTable(arguments[1]))
        writeWave(make(layers), std::filesystem::path(arguments[2]) / (name + ".wav"));
} catch (const std::exception& error) {
    std::cerr << "sound-maker: " << error.what() << '\n';
    return 1;
}
