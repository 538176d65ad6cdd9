#pragma once
#include <string>

#include "engine/controls/RemoteImage.h"

/**
 * A player's own picture. It is loaded from our picture cache or from the social network. If one of them
 * fails, the other one is tried once. The errors since the program started decide which one is tried first.
 */
class PlayerPicture : public engine::RemoteImage {
public:
    enum class Size { square, normal };
    /** `individual`: the picture belongs to one view. `shared`: it belongs to a player, and many rows
     * of a list show it in turn. */
    enum class Use { individual, shared };

    explicit PlayerPicture(Use use);

    /** Loads the picture of the player with this ID in the social network. Does nothing if the last call
     * was for the same picture, even if the picture couldn't be loaded. */
    void load(const std::string& id, Size size);

    // Since the program started: the failed and slow loads from each source, and the number of all loads
    static inline int facebookImageErrorCount = 0;
    static inline int cachedImageErrorCount = 0;
    static inline int loadAmount = 0;

private:
    enum class Source { network, cache };
    static Source firstSource();
    static int& errorsOf(Source source);

    void ask(Source from);
    void arrived();
    void failed();

    Use use;
    std::string wantedId;
    Size wantedSize = Size::square;
    Source askedSource = Source::cache;
    bool isSecondTry = false;
    double startMillis = 0;
};

/** The pictures that a player lends to views. Each one is created when a view first asks for it, and only
 * one view can show it at a time. */
class LentPictures {
public:
    LentPictures() = default;
    /** A copied player doesn't share the pictures but creates new ones. */
    LentPictures(const LentPictures&) {}
    LentPictures& operator=(const LentPictures&) { return *this; }
    ~LentPictures() { dispose(); }

    engine::Ref<PlayerPicture> first();
    /** Returns another picture object, for a second view that shows the same player at the same time. */
    engine::Ref<PlayerPicture> second();
    /** Frees the pictures when the list that showed them is closed. They are loaded
     * again when a view needs them. */
    void dispose();

private:
    engine::Ref<PlayerPicture> pictures[2];
    engine::Ref<PlayerPicture> lend(int which);
};
