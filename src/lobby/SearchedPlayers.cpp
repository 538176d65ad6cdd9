#include "lobby/SearchedPlayers.h"

#include "model/OurPlayer.h"
#include "model/Player.h"
#include "ui/DesignUnits.h"
#include "ui/PictureWindow.h"
#include "ui/players/KisiResimGostericiS.h"

namespace {

// The form of the table, which depends on the game. Places and sizes are in design units.
struct Form {
    Size window;
    double clothScale;
    /** The middle of each place. The first place is ours. */
    std::vector<Point> places;
    double ourSide, ourFrame, faceSide, frameSide;
};
const Form& form() {
    static const Form four{{780, 184}, 1.1, {{114, 92}, {298, 92}, {482, 92}, {666, 92}}, 122, 142, 116, 136};
    static const Form two{{780, 184}, 1.1, {{298, 92}, {482, 92}}, 122, 142, 116, 136};
    static const Form round{{296, 206}, 1, {{148, 171}, {43, 103}, {148, 35}, {253, 103}}, 54, 54, 54, 54};
    return Start::isPisti ? round : Start::isGin ? two : four;
}
constexpr double lineHeight = 3, lineAlpha = 0.5;
constexpr Size pileCard{48, 64};

/** The opacity of the faces in Pişti. They are pale because Pişti's table is light. */
constexpr double paleFace = 0.45;
constexpr Color lineColor = 0xF8D98A, unlitFace = 0x6B85DB, unlitFrame = 0x99ADD9;
constexpr double secondsBetweenFaces = 1, secondsToPass = 0.3;
constexpr int longestWait = 180;
/** The numbers of the avatars, in the order in which they appear. Avatars that look alike don't follow each
 * other. */
constexpr int passing[] = {12, 3, 8, 4, 15, 6, 1, 10, 13, 7, 2, 16, 5, 11, 14, 9};

int facePassing(int number) { return passing[std::size_t(number) % std::size(passing)]; }

}  // namespace

/** An empty place at the table, where different faces appear one after the other. */
class Face : public Control {
public:
    explicit Face(int first) : first(first) { resizeTo({form().frameSide, form().frameSide}); }

    /** Moves the old face up and out of view. The new face follows from below. */
    void change(int number) {
        const auto coming = addFace(number);
        coming->setY(form().faceSide);
        if (frame) frame->setColor(engine::white);
        tween(coming, secondsToPass).y(0).ease(Ease::out);
        tween(shown, secondsToPass).y(-form().faceSide).ease(Ease::out).onComplete([this] {
            if (leaving) leaving->dispose();
            if (frame) frame->setColor(unlitFrame);
        });
        leaving = std::exchange(shown, coming);
    }

protected:
    void initialize() override {
        const double side = form().faceSide, inset = (form().frameSide - side) / 2;
        view = add(make<Container>());
        view->moveTo({inset, inset});
        view->setClip(Rectangle{0, 0, side, side});
        shown = addFace(first);
        if (!Start::isHorizontalNewUI) return;  // in Pişti, the faces are square and have no frames
        const auto outline = make<Canvas>();
        Tools::getMaskForRoundishSegment(*outline, side, side, engine::black, 1, true,
                                         KisiResimGostericiS::octagon);
        view->setMask(outline);
        frame = addPicture(*this, Assets::ProfileImgSaloon, {0, 0, form().frameSide, form().frameSide});
        frame->setColor(unlitFrame);
    }

private:
    Ref<Image> addFace(int number) {
        const auto face = addPicture(*view, KisiResimGostericiS::builtInAvatar(number),
                                     {0, 0, form().faceSide, form().faceSide});
        if (Start::isPisti)
            face->setAlpha(paleFace);
        else
            face->setColor(unlitFace);
        return face;
    }

    const int first;
    Ref<Container> view;
    Ref<Image> shown, leaving, frame;
};

void SearchedPlayers::initialize() {
    setTouchable(false);
    resizeTo(form().window);
    PictureWindow::ofTable(*this, {0, 0, form().window.width, form().window.height}, form().clothScale);
    Start::isPisti ? addPile() : addLine();
    addUs(form().places.front());
    for (std::size_t place = 1; place < form().places.size(); ++place) {
        const auto face = add(make<Face>(facePassing(nextFace++)));
        const Rectangle at = around(form().places[place], {form().frameSide, form().frameSide});
        face->moveTo(at.corner());
        faces.push_back(face);
    }
    every(
        this, secondsBetweenFaces, [this] { changeNext(); }, longestWait);
}

void SearchedPlayers::addLine() {
    const Point first = form().places.front(), last = form().places.back();
    const auto line = addPicture(*this, Assets::ubea_white,
                                 {first.x, first.y - lineHeight / 2, last.x - first.x, lineHeight});
    line->setColor(lineColor);
    line->setAlpha(lineAlpha);
}

/** Adds the cards in the middle of Pişti's table: a jack on top of the cards that it captures. */
void SearchedPlayers::addPile() {
    const Point middle{form().window.width / 2, form().window.height / 2};
    const struct {
        const engine::TextureRef& picture;
        Point fromMiddle;
        double turn;
    } cards[] = {
        {Assets::aB_X, {-14, -4}, -0.16}, {Assets::aB_X, {12, -4}, 0.12}, {Assets::a0_11, {}, -0.03}};
    for (const auto& [picture, fromMiddle, turn] : cards) {
        const auto card = addPicture(*this, picture, {0, 0, pileCard.width, pileCard.height});
        card->alignPivot();
        card->setRotation(turn);
        card->moveTo({middle.x + fromMiddle.x, middle.y + fromMiddle.y});
    }
}

void SearchedPlayers::addUs(Point middle) {
    const double side = form().ourSide, frame = form().ourFrame;
    const auto us = OurPlayer::getInfoAsPlayer();
    // We always see our own picture. Other players see it only after we have won some games.
    us->makeCanShowProfileTrue();
    const auto we = placed(add(make<KisiResimGostericiS>(side, side, true)), around(middle, {side, side}));
    we->loadPlayerAvatar(us, KisiResimGostericiS::avatarSizeNormal);
    if (Start::isPisti) return;
    we->addRoundishMask(KisiResimGostericiS::octagon);
    addPicture(*this, Assets::mprofileImgFrame, around(middle, {frame, frame}));
}

void SearchedPlayers::changeNext() {
    if (!isShown()) return;
    faces[nextPlace]->change(facePassing(nextFace++));
    nextPlace = (nextPlace + 1) % faces.size();
}
