#include "model/PlayerPicture.h"

#include "engine/time/Clock.h"
#include "model/PictureLinks.h"

namespace {
constexpr double slowMillis = 6000;
/** After this many errors of the picture cache, the social network is tried first,
 * unless it has had more errors. */
constexpr int toleratedCacheErrors = 50;
/** Once in this many loads, the social network is tried first, to find out whether it works. */
constexpr int loadsBetweenTrials = 50000;
}  // namespace

PlayerPicture::PlayerPicture(Use use) : use(use) {
    on(engine::Event::complete, this, &PlayerPicture::arrived);
    on(engine::Event::ioError, this, &PlayerPicture::failed);
    on(engine::Event::securityError, this, &PlayerPicture::failed);
}

PlayerPicture::Source PlayerPicture::firstSource() {
    // Three rules choose the source that is tried first. If several of them apply, the last one decides.
    Source first =
        loadAmount % loadsBetweenTrials == loadsBetweenTrials - 1 ? Source::network : Source::cache;
    if (facebookImageErrorCount >= 1 && facebookImageErrorCount >= cachedImageErrorCount)
        first = Source::cache;
    if (cachedImageErrorCount >= toleratedCacheErrors && cachedImageErrorCount >= facebookImageErrorCount)
        first = Source::network;
    return first;
}

int& PlayerPicture::errorsOf(Source source) {
    return source == Source::network ? facebookImageErrorCount : cachedImageErrorCount;
}

void PlayerPicture::load(const std::string& id, Size size) {
    if (id == wantedId && size == wantedSize) return;
    wantedId = id;
    wantedSize = size;
    startMillis = engine::wallMillis();
    isSecondTry = false;
    const Source first = firstSource();
    ++loadAmount;
    ask(first);
}

void PlayerPicture::ask(Source from) {
    askedSource = from;
    const bool isSquare = wantedSize == Size::square;
    if (from == Source::network)
        setSource(isSquare ? PictureLinks::square(wantedId) : PictureLinks::normal(wantedId));
    else
        setSource(isSquare ? PictureLinks::squareCached(wantedId) : PictureLinks::normalCached(wantedId));
}

void PlayerPicture::arrived() {
    // A slow load is recorded as an error, except for large pictures that several views share.
    const bool counts = use == Use::individual || wantedSize == Size::square;
    if (counts && engine::wallMillis() - startMillis > slowMillis) ++errorsOf(askedSource);
}

void PlayerPicture::failed() {
    ++errorsOf(askedSource);
    if (std::exchange(isSecondTry, true)) return;
    ask(askedSource == Source::network ? Source::cache : Source::network);
}

void LentPictures::dispose() {
    for (const auto& each : pictures)
        if (each) each->dispose();
}

engine::Ref<PlayerPicture> LentPictures::first() { return lend(0); }
engine::Ref<PlayerPicture> LentPictures::second() { return lend(1); }

engine::Ref<PlayerPicture> LentPictures::lend(int which) {
    if (!pictures[which]) pictures[which] = engine::make<PlayerPicture>(PlayerPicture::Use::shared);
    return pictures[which];
}
