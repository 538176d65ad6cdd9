#pragma once
#include "ui/MainScreen.h"

/** The lobby: where players are between saloons. */
class GirisEkraniS : public MainScreen {
public:
    void changeVisibility(bool visible) override;

protected:
    void initialize() override;

private:
    void resizeNow();

    Ref<Label> whoWeAre;
};
