#pragma once
#include "clubs/ClubWindow.h"

class ClubAmblem;

/** The way into everything about clubs: ours or founding one, finding one, and the league. */
class ClubsPanel : public ClubWindow {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }
    /** What it offers follows from how it was when it opened. */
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
    /** On our club's button, and on the pennants. */
    Ref<ClubAmblem> clubAmblem;
    std::vector<Ref<ClubAmblem>> onPennants;
};
