#pragma once
#include <string>
#include <string_view>

#include "assets/AssetSlots.h"  // one member for each picture, generated from art/list.tsv
#include "engine/drawing/AssetManager.h"

class MainClassS;

/**
 * All pictures that the screens draw. Each picture has a slot, which is read through getTex:
 * `getTex(Assets::gold)`. The slots are filled while the loading screen is shown, before any
 * other screen exists.
 */
class Assets : public AssetSlots {
public:
    /** The picture in this slot. If the slot is empty, the result is a plain black or white
     * picture, never null. */
    static engine::TextureRef getTex(const engine::TextureRef& slot);
    /** How often `getTex` has returned a plain picture because a slot was empty. */
    static inline int standIns = 0;

    /** Loads the edition's atlases while a progress bar is shown, fills the slots, and then makes
     * the main screens. */
    static void loadAssets(MainClassS* mainClass);

    // Times that are measured while the program starts, in milliseconds. They are used in error reports.
    static inline double functionInsideTimeMillisStart = 0;
    static inline double assetsTotalMillis = 0;
    static inline double assetsP1Millis = 0;
    static inline double assetsP2Millis = 0;
    static inline double tumEkranReferanslariniEkleTotalMillis = 0;
    static inline double tumEkranReferanslariniEkleEndRuntimeMillis = 0;

private:
    /** The picture with this name from any loaded atlas, or null. */
    static engine::TextureRef Tex(std::string_view region);
    /** Fills the slots of one group with the pictures that are already loaded. The group of each
     * picture is in the column "binder" of art/list.tsv. */
    static void bind(std::string_view group);

    /** The files of the edition's atlases in the order of loading. Each atlas has a .png file and
     * then an .xml file. */
    static std::vector<std::string> atlasFiles();

    static void loadAssetsWithAssetManager();
    static void batchProgressed(double fraction);
    static void loadAssets_part2();
    static void loading_finished();

    static inline MainClassS* mainClassCached = nullptr;
    static inline std::unique_ptr<engine::AssetManager> assets;
    static inline std::vector<std::string> assetNamesArray;
    static inline std::size_t assetLoadingAtPart = 0;
    static inline double lastDelayTime = 0;
};

/** A short name for `Assets::getTex`, because screens need it very often. */
inline engine::TextureRef getTex(const engine::TextureRef& slot) { return Assets::getTex(slot); }
