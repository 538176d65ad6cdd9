#pragma once
#include "facades/Vocabulary.h"

/** A dotted line from the tray to one of its buttons. It fades in after a moment, so that it doesn't flicker
 * while cards come and go. */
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
