#pragma once
#include "clubs/ClubWindow.h"

class ClubAmblem;
class Packet;

/** What founding and editing a club have in common: its emblem, its motto and who may join. */
class ClubForm : public ClubWindow {
public:
    WhenGameBegins whenGameBegins() const override { return hides; }

    /** 0 is closed, 1 open; one further goes round. */
    void setType(int type);
    /** One beyond the last is the first. */
    void setAmblem(int index);
    /** Not below the level that clubs need, and never above our own. */
    void setLevel(int level);

protected:
    enum class Kind { create, edit };
    ClubForm(Kind kind, Close close) : ClubWindow(close), kind(kind) {}

    void addChoices();
    /** Motto, type, level and emblem, in the order in which they are sent. */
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
