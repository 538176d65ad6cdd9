// Where everything stands on a badge, in each of its five forms.
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/players/KisiGostericiS.h"
#include "ui/players/KisiResimGostericiS.h"
#include "ui/players/TurnGlow.h"

namespace {

using Type = KisiGostericiS::InfoType;

// Design units, from the badge's corner.
constexpr Size okeySize{441 * 0.65, 208 * 0.65};

// The landscape badge: lying, upright
constexpr double okeyAvatarSide = 83;
constexpr Point okeyAvatarPlace{25, 26};
constexpr Rectangle crownPlaces[]{{88.5, 83, 34, 26}, {27, 92, 34, 26}};
constexpr Rectangle starPlaces[]{{89.5, 23, 32.45, 30.8}, {80.5, 88.5, 32.45, 30.8}};
constexpr Size tabSize{63.5, 33.5};
constexpr Point levelBesideStar{-14.5, 2};
constexpr double levelWidth = 60, levelPadding = 5, levelSize = 13;
/** Beside the level, so that three digits stay in the star. */
constexpr double levelSide = 18;
constexpr double tabShift = 20;
constexpr Size countSizes[]{{44, 45}, {45, 44}};
constexpr Point countPlaces[]{{-24, 45}, {45, -24}}, countNumberPlace{7, 11};
constexpr double countNumberWidth = 30, countNumberSize = 15;
constexpr Point okeyNamePlaces[]{{115, 40}, {20, 155}}, okeyPointPlaces[]{{115, 74}, {20, 194}};
constexpr double okeyTextMargin = 135, uprightTextWidth = 94;
/** The field of the points is narrower than the upright badge. */
constexpr double uprightFieldEdge = 7;
constexpr double okeyTextSize = 16;
constexpr Color gold = 0xFFDF01, holeColor = 0x0A1430;
constexpr Rectangle coinPlace{121, 75, 20, 20};

/** A line of text on a Pişti badge. Without a width it takes the badge's, less the margin. */
struct Line {
    Point place;
    double size;
    TextAlign align = TextAlign::center;
    double width = 0, margin = 4;
};

struct PistiForm {
    double avatarSide;
    Point avatarPlace;
    Line name, points, pointsInGame;
    Point star, reconnect;
    double emptyNameSize = 16;
};

constexpr PistiForm generalForm{.avatarSide = 50,
                                .avatarPlace = {20, 24},
                                .name = {{2, 2}, 16, TextAlign::center, 85},
                                .points = {{2, 75}, 16, TextAlign::right, 85},
                                .pointsInGame = {{0, 0}, 14},
                                .star = {1, 77},
                                .reconnect = {0, 0}};
constexpr PistiForm bigForm{.avatarSide = 50,
                            .avatarPlace = {38, 2},
                            .name = {{91, 5}, 14, TextAlign::right, 0, 95},
                            .points = {{91, 32}, 14, TextAlign::right, 0, 95},
                            .pointsInGame = {{2, 20}, 14, TextAlign::center, 35},
                            .star = {90, 33},
                            .reconnect = {90, 6}};
constexpr PistiForm smallForm{.avatarSide = 21,
                              .avatarPlace = {18.5, 17},
                              .name = {{2, 2}, 12},
                              .points = {{2, 39}, 12},
                              .pointsInGame = {{2, 39}, 12},
                              .star = {2, 20},
                              .reconnect = {2, 20},
                              .emptyNameSize = 14};
constexpr double markSide = 16;

Size sizeOf(Type type) {
    switch (type) {
        case Type::general:
            return {90, 100};
        case Type::gameBig:
            return {180, 55};
        case Type::gameSmall:
            return {60, 55};
        case Type::gameOkey:
            return okeySize;
        case Type::gameOkeyVertical:
            return {okeySize.height, okeySize.width};
    }
    return {};
}

Size turned(Size size, bool isTurned) { return isTurned ? Size{size.height, size.width} : size; }

TextStyle pistiStyle(double size, TextAlign align) {
    TextStyle style = MStaticPlumo::labelFunctionTimesTextFormatter(size, engine::white, align, 0);
    style.isBold = true;
    return style;
}

void layLine(const Ref<Label>& label, const Line& line, double badgeWidth) {
    label->moveTo(inPixels(line.place));
    label->setWidth(line.width > 0 ? Start::sV(line.width) : badgeWidth - Start::sV(line.margin));
    label->setStyle(pistiStyle(Start::sV(line.size), line.align));
}

}  // namespace

void KisiGostericiS::newInfoType(InfoType type) {
    currentInfoType = type;
    resizeTo(inPixels(sizeOf(type)));
    if (isInitialized()) resizeNow();
}

void KisiGostericiS::initialize() {
    isUpright = currentInfoType == typeGameOkeyVertical;
    avatar = make<KisiResimGostericiS>(Start::sV(50), Start::sV(50), true);
    if (Start::isPisti)
        addPistiGround();
    else
        addLandscapeGround();
    addTexts();
    if (Start::isPisti) addPistiMarks();

    invisibleButton = add(make<MButtonInvisible>(90, 100, isUpright));
    if (!Start::isPisti)
        bgEmpty =
            add(make<Image>(getTex(isUpright ? Assets::ProfileBkgEmpty_vertical : Assets::ProfileBkgEmpty)));
    resizeNow();
    invisibleButton->on(Event::triggered, this, &KisiGostericiS::invisibleClick);
    kisiyiYukle(player, loadedSeat);
}

void KisiGostericiS::addPistiGround() {
    bgGreeen = add(MStaticPlumo::getFlatImage(Assets::ubea_green));
    bg = add(MStaticPlumo::getFlatImage(Assets::ubea));
    add(avatar);
}

void KisiGostericiS::addCardAmount() {
    cardAmountHolder = add(make<Container>());
    cardAmountHolder->moveTo(inPixels(countPlaces[isUpright]));
    cardAmountHolder
        ->add(make<Image>(getTex(isUpright ? Assets::opponent_card_amount_area_vertical
                                           : Assets::opponent_card_amount_area)))
        ->resizeTo(inPixels(countSizes[isUpright]));
    cardAmountLabel = cardAmountHolder->add(MStaticPlumo::getUbuntuLabel(
        Start::sV(countNumberSize), engine::white, TextAlign::center, 0, false, true));
    cardAmountLabel->moveTo(inPixels(countNumberPlace));
    cardAmountLabel->setWidth(Start::sV(countNumberWidth));
    cardAmountHolder->setVisible(false);
}

void KisiGostericiS::addLandscapeGround() {
    if (!Start::isOkey) addCardAmount();
    // Seen while a bot has the seat.
    const double side = Start::sV(okeyAvatarSide);
    const auto hole = add(make<Canvas>());
    Tools::getMaskForRoundishSegment(*hole, side, side, holeColor);
    hole->moveTo(inPixels(okeyAvatarPlace));
    add(avatar);
    avatar->addRoundishMask();
    const auto addTab = [this](const engine::TextureRef& lying, const engine::TextureRef& upright) {
        const auto tab = add(make<Image>(getTex(isUpright ? upright : lying)));
        tab->resizeTo(inPixels(turned(tabSize, isUpright)));
        return tab;
    };
    chatDisabled = addTab(Assets::ChatDisabled, Assets::ChatDisabled_vertical);
    connect2Image = addTab(Assets::DisconnectedSide, Assets::DisconnectedSide_vertical);
    botImage = addTab(Assets::BotSide, Assets::BotSide_vertical);

    bg = add(make<Image>(getTex(isUpright       ? Assets::ProfileBkg2_vertical
                                : Start::isOkey ? Assets::ProfileBkg2
                                                : Assets::ProfileBkg2R)));
    bgGlow = add(make<TurnGlow>(getTex(isUpright ? Assets::ProfileGlow_vertical : Assets::ProfileGlow)));

    // Okey's coin is part of the picture.
    if (!Start::isOkey && !isUpright) coin = addPicture(*this, Assets::gold, coinPlace);
    crownImage = addPicture(*this, Assets::CrownSmall, crownPlaces[isUpright]);
    levelStar = addPicture(*this, Assets::ProfileStar2, starPlaces[isUpright]);
    levelLabel = add(
        MStaticPlumo::getUbuntuLabel(Start::sV(levelSize), engine::white, TextAlign::center, 0, false, true));
    levelLabel->setWidth(Start::sV(levelWidth));
    const Size free = inPixels(Size{levelSide, levelPadding});
    levelLabel->setPaddings({free.width, free.height, free.width, free.height});
    levelLabel->moveTo(levelStar->position() + inPixels(levelBesideStar));
}

void KisiGostericiS::addTexts() {
    nameLabel = add(make<Label>());
    nameLabel->setEllipsis(true);
    if (Start::isPisti) emptyNameLabel = add(make<Label>("-"));
    pointLabel = add(make<Label>());
    if (Start::isPisti) inGamePointLabel = add(make<Label>());
}

void KisiGostericiS::addPistiMarks() {
    const auto addMark = [this](const engine::TextureRef& picture) {
        const auto mark = add(make<Image>(getTex(picture)));
        mark->resizeTo({Start::sV(markSide), Start::sV(markSide)});
        return mark;
    };
    starImage = addMark(Assets::profileStar);
    fireImage = addMark(Assets::profileFire);
    shieldImage = addMark(Assets::profileShield);
    fireshieldImage = addMark(Assets::fireshield);
    connectImage = addMark(Assets::connect);
}

/** Points are never cut: what is too long gets smaller. */
void KisiGostericiS::updatePointLabelTextRendererFactory() {
    MStaticPlumo::shrinkTextToFit(pointLabel, Start::sV(pointLabelSize), 1);
}

void KisiGostericiS::setLevelText(const std::string& text) {
    levelLabel->setText(text);
    MStaticPlumo::shrinkTextToFit(levelLabel, Start::sV(levelSize), 1);
}

void KisiGostericiS::resizeNow() {
    const Size size{ownWidth(), ownHeight()};
    bg->resizeTo(size);
    if (bgGreeen) bgGreeen->resizeTo(size);
    if (bgGlow) bgGlow->fit(size);
    if (bgEmpty) bgEmpty->resizeTo(size);
    invisibleButton->setScaledNewSize(size.width, size.height);
    if (Start::isPisti)
        layOutPistiType();
    else
        layOutOkeyType();
    updatePointLabelTextRendererFactory();
}

void KisiGostericiS::layOutPistiType() {
    const PistiForm& form = currentInfoType == typeGameBigInfo     ? bigForm
                            : currentInfoType == typeGameSmallInfo ? smallForm
                                                                   : generalForm;
    avatar->resizeTo(inPixels(Size{form.avatarSide, form.avatarSide}));
    avatar->moveTo(inPixels(form.avatarPlace));
    layLine(nameLabel, form.name, width());
    layLine(pointLabel, form.points, width());
    layLine(inGamePointLabel, form.pointsInGame, width());
    pointLabelSize = form.points.size;

    layLine(emptyNameLabel, {.size = form.emptyNameSize, .margin = 0}, width());
    emptyNameLabel->setY(std::round((height() - emptyNameLabel->height()) / 2));

    starImage->moveTo(inPixels(form.star));
    connectImage->moveTo(inPixels(form.reconnect));
    fireImage->setY(starImage->y());
    shieldImage->setY(starImage->y());
}

void KisiGostericiS::layOutOkeyType() {
    // Half of each tab looks out from behind the badge.
    const Size badge{width(), height()}, tab{chatDisabled->width(), chatDisabled->height()};
    const Point middle{(badge.width - tab.width) / 2, (badge.height - tab.height) / 2};
    const double shift = Start::sV(tabShift);
    const auto placeTab = [&](const Ref<Image>& image, double aside) {
        image->moveTo(isUpright ? Point{middle.x + aside, badge.height - tab.height / 2}
                                : Point{badge.width - tab.width / 2, middle.y + aside});
    };
    placeTab(chatDisabled, shift);
    placeTab(connect2Image, -shift);
    placeTab(botImage, -shift);

    avatar->resizeTo(inPixels(Size{okeyAvatarSide, okeyAvatarSide}));
    avatar->moveTo(inPixels(okeyAvatarPlace));

    const double textWidth =
        isUpright ? Start::sV(uprightTextWidth) : badge.width - Start::sV(okeyTextMargin);
    const auto layText = [&](const Ref<Label>& label, Point place, Color color) {
        label->setStyle(MStaticPlumo::labelFunctionUbuntuTextFormatter(Start::sV(okeyTextSize), color));
        label->moveTo(inPixels(place));
        label->setWidth(textWidth);
    };
    layText(nameLabel, okeyNamePlaces[isUpright], engine::white);
    layText(pointLabel, okeyPointPlaces[isUpright], gold);
    if (isUpright) {
        const double fieldEdge = Start::sV(uprightFieldEdge);
        pointLabel->setPaddings({.left = fieldEdge, .right = fieldEdge});
    }
    pointLabelSize = okeyTextSize;

    loopCall.cancel();
    loopCall = every(this, 0.05, [this] { animateGlow(); });
}
