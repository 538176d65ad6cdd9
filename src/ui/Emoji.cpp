#include "ui/Emoji.h"

#include "assets/Assets.h"

void Emoji::initialize() {
    const auto index = static_cast<std::size_t>(id);
    const bool exists = id >= 0 && index < Assets::emojis.size();
    const auto picture = add(make<Image>(getTex(exists ? Assets::emojis[index] : nullptr)));
    picture->fitWidth(desiredWidth);
    calculatedHeight = picture->height();
    picture->setY((desiredWidth - calculatedHeight) / 2);
    resizeTo({desiredWidth, desiredWidth});
}
