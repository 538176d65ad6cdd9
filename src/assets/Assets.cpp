#include "assets/Assets.h"

#include "facades/Start.h"

namespace {
/** A picture in an atlas. After loading, the picture is stored in `slot`. If the picture is one of a series,
 * such as the frames of an animation, it is stored in `list` at `index` instead. */
struct PictureEntry {
    const char* region;
    const char* group;
    const char* editions;
    AssetSlots::Slot* slot;
    AssetSlots::List* list;
    std::size_t index;
};

struct AtlasEntry {
    const char* name;
    const char* editions;
};
}  // namespace

#include "assets/AssetTable.inc"

namespace {
char editionLetter() {
    switch (Start::edition()) {
        case Edition::pisti:
            return 'P';
        case Edition::okey:
            return 'O';
        case Edition::yuzbir:
            return 'Z';
        case Edition::rummy:
            return 'R';
        case Edition::gin:
            return 'G';
    }
    return ' ';
}

/** True if the running edition uses this picture or atlas. */
bool isOurs(const auto& entry) {
    return std::string_view(entry.editions).find(editionLetter()) != std::string_view::npos;
}

/** Shortens each list of pictures to the length that it has in this edition. Some editions have
 * shorter animations. */
void fitLists() {
    std::map<AssetSlots::List*, std::size_t> lengths;
    for (const PictureEntry& entry : pictureEntries)
        if (entry.list && isOurs(entry)) ++lengths[entry.list];
    for (const auto& [list, length] : lengths) list->resize(length);
}
}  // namespace

engine::TextureRef Assets::getTex(const engine::TextureRef& slot) {
    if (slot) return slot;
    ++standIns;
    const Slot& plain = Start::isHorizontalNewUI ? pureBlack : bg_white;
    return plain ? plain : engine::Texture::ofColor(Start::isHorizontalNewUI ? 0x000000 : 0xFFFFFF);
}

engine::TextureRef Assets::Tex(std::string_view region) { return assets ? assets->region(region) : nullptr; }

void Assets::bind(std::string_view group) {
    fitLists();
    for (const PictureEntry& entry : pictureEntries) {
        if (group != entry.group) continue;
        if (entry.slot)
            *entry.slot = Tex(entry.region);
        else if (entry.index < entry.list->size())
            (*entry.list)[entry.index] = Tex(entry.region);
    }
}

std::vector<std::string> Assets::atlasFiles() {
    std::vector<std::string> files;
    for (const AtlasEntry& atlas : atlasEntries)
        if (isOurs(atlas))
            for (const char* kind : {".png", ".xml"})
                files.push_back(std::string("assets/atlas/") + atlas.name + kind);
    return files;
}
