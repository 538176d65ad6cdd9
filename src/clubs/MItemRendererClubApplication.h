#pragma once
#include "model/ClubData.h"
#include "ui/FittedText.h"
#include "ui/players/FramedAvatar.h"

/** Somebody who wants to join, and the two answers. */
class MItemRendererClubApplication : public ListRow {
public:
    MItemRendererClubApplication();

protected:
    void initialize() override;
    void commitData() override;

private:
    void showApplicant();

    FramedAvatar face;
    FittedText placeLabel, nameLabel;
};
