#pragma once
#include "engine/drawing/Standstill.h"
#include "engine/drawing/Texture.h"
#include "engine/tree/Node.h"

namespace engine {

/**
 * A picture on the stage. At first it has the natural size of its texture. If the texture is replaced, the
 * size stays the same.
 */
class Image : public Node {
public:
    explicit Image(TextureRef texture);

    const TextureRef& texture() const { return shown; }
    void setTexture(TextureRef texture);
    void useNaturalSize();
    /** Sets the width, and changes the height in proportion. */
    void fitWidth(double width);
    void fitHeight(double height);
    void setSmooth(bool value);
    void setColor(Color tint);
    std::string description() const override { return shown->name; }

protected:
    void paint(Painter& painter) override;

    TextureRef shown;
    bool isSmooth = true;
    Color tint = white;
    Standstill standstill;
};

/**
 * A picture whose border isn't distorted when the picture is stretched. The corners keep their size, the
 * edges are stretched in one direction, and the middle in both.
 */
class Scale9Image : public Image {
public:
    /** `middle` is the part that is stretched in both directions, in pixels of the texture. It is limited
     * to the texture's size. */
    Scale9Image(TextureRef texture, Rectangle middle, double textureScale = 1);

protected:
    void paint(Painter& painter) override;

private:
    Rectangle middle;
    double textureScale;
};

}  // namespace engine
