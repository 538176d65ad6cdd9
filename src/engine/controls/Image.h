#pragma once
#include "engine/drawing/Standstill.h"
#include "engine/drawing/Texture.h"
#include "engine/tree/Node.h"

namespace engine {

/** A picture. It starts at its texture's natural size and keeps its size when the texture is swapped. */
class Image : public Node {
public:
    explicit Image(TextureRef texture);

    const TextureRef& texture() const { return shown; }
    void setTexture(TextureRef texture);
    void useNaturalSize();
    /** Keep the picture's proportions. */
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

/** A skin whose corners keep their size, whose edges stretch one way and whose middle both. */
class Scale9Image : public Image {
public:
    /** The middle, in pixels of the texture; a grid that does not fit is clamped. */
    Scale9Image(TextureRef texture, Rectangle middle, double textureScale = 1);

protected:
    void paint(Painter& painter) override;

private:
    Rectangle middle;
    double textureScale;
};

}  // namespace engine
