#pragma once
#include "engine/Engine.h"

/** All that the engine offers, on cards that flow into any window. Start reading in Gallery.cpp. */
class Gallery : public engine::Control {
protected:
    void initialize() override;
    void draw() override;

private:
    void takeStageSize();

    engine::Ref<engine::Image> cloth;
    engine::Ref<engine::ScrollContainer> cards;
};
