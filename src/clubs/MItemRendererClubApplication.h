#pragma once
#include "model/ClubData.h"
#include "ui/FittedText.h"
#include "ui/players/FramedAvatar.h"

/** A row for a player who wants to join our club, with a button to accept and one to refuse. */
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
