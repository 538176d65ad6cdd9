#pragma once
#include "clubs/ClubWindow.h"

class ClubAmblem;
class Packet;

/** The common part of two forms: one creates a club, the other changes our club. Both contain the emblem, the
 * motto and the conditions for new members. */
class ClubForm : public ClubWindow {
public:
    WhenGameBegins whenGameBegins() const override { return hides; }

    /** 0 is a closed club, 1 an open one. A value above 1 becomes 0, and a negative value becomes 1, so that
     * the arrow buttons can step through the types in a circle. */
    void setType(int type);
    /** Shows the emblem with this index. An index after the last emblem selects the first one, and a negative
     * index selects the last one. */
    void setAmblem(int index);
    /** Sets the level that new members need. It can't be lower than the level that is needed for a new club,
     * or higher than our own level. */
    void setLevel(int level);

protected:
    enum class Kind { create, edit };
    ClubForm(Kind kind, Close close) : ClubWindow(close), kind(kind) {}

    void addChoices();
    /** Adds the player's choices to the packet, in the order that the server expects. */
    void putChoices(Packet& packet) const;
    void addCaption(const char* textKey, double middle);

    Ref<TextInput> descriptionInput;

private:
    Ref<MButton> addArrow(Point place, const char* name, const engine::TextureRef& up,
                          const engine::TextureRef& down, std::function<void()> act);
    FittedText addChooser(double middle, const std::string& name, int ClubForm::*value,
                          void (ClubForm::*set)(int));

    const Kind kind;
    int currentAmblemIndex = 0, type_club = 1, currentLevel = 1;
    Ref<ClubAmblem> amblem;
    FittedText typeLabel, levelLabel;
};

class ClubCreatePanel : public ClubForm {
public:
    ClubCreatePanel() : ClubForm(Kind::create, &MainClassS::removeClubCreatePanel) {}

protected:
    void initialize() override;

private:
    void found();

    Ref<TextInput> nameInput;
};

class ClubEditPanel : public ClubForm {
public:
    ClubEditPanel() : ClubForm(Kind::edit, &MainClassS::removeClubEditPanel) {}
    bool isAboutOurClub() const override { return true; }

protected:
    void initialize() override;

private:
    void save();
};
