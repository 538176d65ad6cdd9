#pragma once
#include <memory>
#include <string>

#include "facades/Vocabulary.h"

class ClubData;
class KisiBilgiEkrani2S;
class KisiResimGostericiS;
class MButton;
class Player;
class VArezaControlMovable;

/** The data that a profile shows. All looks of the profile use the same data. */
struct ProfileNews {
    std::shared_ptr<Player> player;
    bool isUs = false, canBeRenamed = false;
    /** The player's gold as text; in Pişti the player's points. */
    std::string gold;
    // Lines with statistics. They contain dashes until the server has sent the numbers. Only
    // Gin uses `waysToWin`.
    std::string games, waysToWin, highest, start;
    /** Null if the player has no club, or while the client doesn't know the club yet. */
    std::shared_ptr<ClubData> club;
    /** The name of the club, or a text which says that the player has no club. */
    std::string clubName;
};

/**
 * One of the three looks of the profile: PistiProfile, LeagueProfile or ClubProfile. KisiBilgiEkrani2S
 * provides the data and handles the buttons.
 */
class ProfileView : public Control {
public:
    explicit ProfileView(KisiBilgiEkrani2S& popup) : popup(popup) {}

    /** Sets the size that fits a stage of this width. */
    virtual void fitStage(double /*stageWidth*/) {}
    virtual void show(const ProfileNews& news);

    /** The player moves the popup by dragging this control. */
    Ref<VArezaControlMovable> handle;

protected:
    using Popup = KisiBilgiEkrani2S;
    /** The size of a mark and the distance to the next one, in design units. */
    static constexpr double markSide = 16, markStep = 18;

    Ref<KisiResimGostericiS> addAvatar(const Rectangle& place);
    /** Adds the background picture of the popup. It is drawn over the player's picture and has a hole there,
     * so that the player's picture stays visible. The popup can be moved by dragging the upper part of the
     * background. */
    void addGround(const engine::TextureRef& picture);
    /** Adds the marks for abilities that the player has bought. Each look adds its own sign for elite
     * players. */
    void addMarks(Point place);
    Ref<MButton> addCloseButton(const Rectangle& place);
    template <class Button>
    Ref<MButton> addButton(const Rectangle& place, void (Popup::*click)(), const std::string& text = {}) {
        const auto button = make<Button>(place.width, place.height);
        button->setText(text);
        button->moveTo(place.corner());
        button->on(Event::triggered, &popup, click);
        return add(button);
    }

    Ref<MButton> chatButton, reportButton;
    Ref<Container> marks;

private:
    KisiBilgiEkrani2S& popup;
    Ref<KisiResimGostericiS> avatar;
    Ref<Image> fireMark, shieldMark;
};
