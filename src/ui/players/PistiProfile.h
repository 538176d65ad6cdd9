#pragma once
#include "ui/players/ProfileView.h"

class PistiGround;

/** Pişti's profile: a paper with everything in one text, wider where the stage is. */
class PistiProfile : public ProfileView {
public:
    using ProfileView::ProfileView;
    void fitStage(double stageWidth) override;
    void show(const ProfileNews& news) override;

protected:
    void initialize() override;

private:
    Ref<PistiGround> ground;
    Ref<Label> text;
    Ref<Image> star;
    Ref<MButton> closeButton;
};
