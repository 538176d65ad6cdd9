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

/** What a profile has to tell, whichever way it looks. */
struct ProfileNews {
    std::shared_ptr<Player> player;
    bool isUs = false, canBeRenamed = false;
    /** Points, in Pişti. */
    std::string gold;
    // Lines of statistics, with dashes while they are on their way; Gin alone counts the ways to win
    std::string games, waysToWin, highest, start;
    /** None also while we don't know it. */
    std::shared_ptr<ClubData> club;
    /** Or that there is no club. */
    std::string clubName;
};

/** One look of the profile: PistiProfile, LeagueProfile or ClubProfile. The popup itself decides what is told
 * and what the buttons do. */
class ProfileView : public Control {
public:
    explicit ProfileView(KisiBilgiEkrani2S& popup) : popup(popup) {}

    /** Takes the size that suits the stage. */
    virtual void fitStage(double /*stageWidth*/) {}
    virtual void show(const ProfileNews& news);

    /** Moves the popup. */
    Ref<VArezaControlMovable> handle;

protected:
    using Popup = KisiBilgiEkrani2S;
    /** Design units. */
    static constexpr double markSide = 16, markStep = 18;

    Ref<KisiResimGostericiS> addAvatar(const Rectangle& place);
    /** Over the face, which looks out through a hole. Its head moves the popup. */
    void addGround(const engine::TextureRef& picture);
    /** Of what the player has bought. Each look has its own sign for who is elite. */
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
