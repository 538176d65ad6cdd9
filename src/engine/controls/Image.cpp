#include "engine/controls/Image.h"

#include "engine/drawing/Painter.h"

namespace engine {

Image::Image(TextureRef texture) : shown(texture ? std::move(texture) : Texture::ofColor(white)) {
    own = shown->size;
}

void Image::setTexture(TextureRef texture) {
    if (!texture || texture == shown) return;
    shown = std::move(texture);
    looksChanged();
}

void Image::useNaturalSize() {
    resizeTo({shown->size.width * std::abs(scaleX()), shown->size.height * std::abs(scaleY())});
}

void Image::fitWidth(double width) {
    setWidth(width);
    if (shown->size.width > 0) setHeight(width * shown->size.height / shown->size.width);
}

void Image::fitHeight(double height) {
    setHeight(height);
    if (shown->size.height > 0) setWidth(height * shown->size.width / shown->size.height);
}

void Image::setSmooth(bool value) {
    isSmooth = value;
    looksChanged();
}

void Image::setColor(Color color) {
    if (color == tint) return;
    tint = color;
    looksChanged();
}

void Image::paint(Painter& painter) {
    const Painter::Stretch across[] = {{0, 0}, {shown->size.width, own.width}};
    const Painter::Stretch down[] = {{0, 0}, {shown->size.height, own.height}};
    const Painter::OnWholePixels sharp(painter, own, standstill);
    painter.picture(*shown, across, down, isSmooth, tint);
}

Scale9Image::Scale9Image(TextureRef texture, Rectangle middle, double textureScale)
    : Image(std::move(texture)), middle(middle), textureScale(textureScale) {}

void Scale9Image::paint(Painter& painter) {
    const auto stretches = [this](double natural, double from, double length, double size) {
        double near = std::clamp(from, 0.0, natural), far = std::clamp(from + length, near, natural);
        // If the part to be stretched is empty, the whole picture is stretched.
        if (far <= near) near = 0, far = natural;
        double first = near * textureScale, last = (natural - far) * textureScale;
        if (first + last > size) {
            const double squeeze = size / (first + last);
            first *= squeeze, last *= squeeze;
        }
        return std::array<Painter::Stretch, 4>{{{0, 0}, {near, first}, {far, size - last}, {natural, size}}};
    };
    const auto across = stretches(shown->size.width, middle.x, middle.width, own.width);
    const auto down = stretches(shown->size.height, middle.y, middle.height, own.height);
    const Painter::OnWholePixels sharp(painter, own, standstill);
    painter.picture(*shown, across, down, isSmooth, tint);
}

}  // namespace engine
