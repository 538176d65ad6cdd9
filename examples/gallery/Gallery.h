#pragma once
#include "engine/Engine.h"

/** Shows what the engine offers, on cards that are arranged to fit the window.
 * Start reading in Gallery.cpp. */
class Gallery : public engine::Control {
protected:
    void initialize() override;
    void draw() override;

private:
    void takeStageSize();

    engine::Ref<engine::Image> cloth;
    engine::Ref<engine::ScrollContainer> cards;
};
