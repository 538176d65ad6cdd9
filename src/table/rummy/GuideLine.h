#pragma once
#include "facades/Vocabulary.h"

/** A dotted line from the tray to one of its buttons. The line appears after a short delay, so that it
 * doesn't flicker while cards are moved into and out of the tray. */
class GuideLine : public Container {
public:
    GuideLine(const engine::TextureRef& slot, Size size);
    void show(bool isWanted);
    void stretchTo(double length) { picture->setWidth(length); }

private:
    Ref<Image> picture;
    Running fade;
    bool isShown = false;
};
