#pragma once
#include <string>
#include <string_view>

#include "assets/AssetSlots.h"  // one member for every picture, written from art/list.tsv
#include "engine/drawing/AssetManager.h"

class MainClassS;

/**
 * Every picture that the screens draw. Take a slot by name and pass it through getTex:
 * `getTex(Assets::gold)`. Slots are filled while the loading screen shows, before any other screen exists.
 */
class Assets : public AssetSlots {
public:
    /** The slot's picture; a plain one while it has none. Never nothing. */
    static engine::TextureRef getTex(const engine::TextureRef& slot);
    /** How often a plain one had to stand in. */
    static inline int standIns = 0;

    /** Loads the edition's atlases behind a progress bar, fills the slots, then has the main screens made. */
    static void loadAssets(MainClassS* mainClass);

    // How long the start took, in milliseconds; error reports tell it.
    static inline double functionInsideTimeMillisStart = 0;
    static inline double assetsTotalMillis = 0;
    static inline double assetsP1Millis = 0;
    static inline double assetsP2Millis = 0;
    static inline double tumEkranReferanslariniEkleTotalMillis = 0;
    static inline double tumEkranReferanslariniEkleEndRuntimeMillis = 0;

private:
    /** The picture of that name in any loaded atlas, or nothing. */
    static engine::TextureRef Tex(std::string_view region);
    /** Fills the slots of one group of the art list ("binder") with what has been loaded so far. */
    static void bind(std::string_view group);

    /** The edition's atlases, picture before description, in the order of loading. */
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

/** Short for screens, which say it in every other line. */
inline engine::TextureRef getTex(const engine::TextureRef& slot) { return Assets::getTex(slot); }
