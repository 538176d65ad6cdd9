#pragma once
#include <string>

#include "engine/controls/RemoteImage.h"

/**
 * A player's own picture. It comes from our picture cache or from the social network; where one fails the
 * other is asked, once. All loads of the run together tell which one to ask first.
 */
class PlayerPicture : public engine::RemoteImage {
public:
    enum class Size { square, normal };
    /** A view's own one, or a player's, which many rows of a list show in turn. */
    enum class Use { individual, shared };

    explicit PlayerPicture(Use use);

    /** By the player's id in the social network. The same picture isn't loaded twice, also when it failed. */
    void load(const std::string& id, Size size);

    // Over the whole run: failed and slow loads of each source, and all loads.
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

/** The pictures that a player lends to views, made when the first view asks; each is in one place at a time.
 */
class LentPictures {
public:
    LentPictures() = default;
    /** A copied record has pictures of its own. */
    LentPictures(const LentPictures&) {}
    LentPictures& operator=(const LentPictures&) { return *this; }
    ~LentPictures() { dispose(); }

    engine::Ref<PlayerPicture> first();
    /** For a second view that shows the player at the same time. */
    engine::Ref<PlayerPicture> second();
    /** The list that showed them is gone. Whoever shows the player again has them loaded anew. */
    void dispose();

private:
    engine::Ref<PlayerPicture> pictures[2];
    engine::Ref<PlayerPicture> lend(int which);
};
