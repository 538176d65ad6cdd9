#pragma once
#include "ui/players/ProfileView.h"

class PistiGround;

/** Pişti's profile. All data are in one text, and the popup is wider on a wide stage. */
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
