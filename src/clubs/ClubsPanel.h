#pragma once
#include "clubs/ClubWindow.h"

class ClubAmblem;

/** The first window about clubs. Its buttons open our club or the form for a new one, the search for clubs,
 * suggestions, and the league. */
class ClubsPanel : public ClubWindow {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }
    /** The window offers different buttons to members of a club. So it is closed when we leave our club. */
    bool isAboutOurClub() const override { return ourClub != nullptr; }

    ClubsPanel();

    void refreshClubInfo(const std::shared_ptr<ClubData>& club);

protected:
    void initialize() override;

private:
    void addOurClub();
    void addFounding();
    void addRow(int row, const char* textKey, const engine::TextureRef& icon, std::function<void()> act);
    Ref<MButton> addFirstButton(const std::string& text, double textSize, std::function<void()> act);
    Ref<ClubAmblem> addAmblem(Point place, double side, int index);

    std::shared_ptr<ClubData> ourClub;
    /** Our club's emblem on the button that opens the club. */
    Ref<ClubAmblem> clubAmblem;
    /** Our club's emblem on the two pennants beside the buttons. */
    std::vector<Ref<ClubAmblem>> onPennants;
};
