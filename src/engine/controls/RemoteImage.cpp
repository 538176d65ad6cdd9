#include "engine/controls/RemoteImage.h"

#include "engine/Runtime.h"

namespace engine {

void RemoteImage::cancel() {
    if (loading) runtime().pictures().cancel(std::exchange(loading, 0));
}

void RemoteImage::setSource(const std::string& link) {
    if (link == wanted) return;
    cancel();
    wanted = link;
    if (link.empty()) {
        if (picture) picture->dispose();
        return;
    }
    const Ref<RemoteImage> self(this);
    loading = runtime().pictures().fetch(link, [self](const auto& bitmap, PictureFetcher::Failure failure) {
        if (self) self->arrived(bitmap, static_cast<int>(failure));
    });
}

void RemoteImage::arrived(const std::shared_ptr<const Bitmap>& bitmap, int failure) {
    loading = 0;
    if (!bitmap) {
        wanted.clear();  // so that setSource() can load the same link again
        return send(static_cast<PictureFetcher::Failure>(failure) == PictureFetcher::Failure::security
                        ? Event::securityError
                        : Event::ioError);
    }
    const auto page =
        std::make_shared<TexturePage>(bitmap->width, bitmap->height, [bitmap] { return *bitmap; });
    const Rectangle all{0, 0, double(bitmap->width), double(bitmap->height)};
    const auto texture = std::make_shared<Texture>(Texture::whole("remote picture", page, all));
    if (picture)
        picture->setTexture(texture);
    else
        picture = add(make<Image>(texture));
    picture->setSmooth(false);
    picture->setTouchable(false);
    invalidate();
    send(Event::complete);
}

void RemoteImage::draw() {
    if (picture) picture->resizeTo(own);
}

void RemoteImage::onDispose() {
    cancel();
    Control::onDispose();
}

}  // namespace engine
