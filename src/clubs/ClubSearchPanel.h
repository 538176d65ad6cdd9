#pragma once
#include "clubs/ClubWindow.h"

class ClubLister;

/** Finds clubs by a part of their name. The last result is shown again when the window is opened, until the
 * next login. */
class ClubSearchPanel : public ClubWindow {
public:
    WhenGameBegins whenGameBegins() const override { return hides; }

    ClubSearchPanel() : ClubWindow(&MainClassS::removeClubSearchPanel, {.dimming = 0}) {}

    void refreshData(const std::vector<std::shared_ptr<ClubData>>& clubs);

protected:
    void initialize() override;

private:
    void search();

    Ref<TextInput> nameInput;
    FittedText header;
    Ref<Image> magnifier;
    Ref<ClubLister> lister;
    double lastRequestTime = 0;
};
