#pragma once
#include "clubs/FramedFace.h"
#include "model/ClubData.h"
#include "ui/FittedText.h"

/** Somebody who wants to join, and the two answers. */
class MItemRendererClubApplication : public ListRow {
public:
    MItemRendererClubApplication();

protected:
    void initialize() override;
    void commitData() override;

private:
    void showApplicant();

    FramedFace face;
    FittedText placeLabel, nameLabel;
};
