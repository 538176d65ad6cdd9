#include "clubs/ClubForm.h"

#include "engine/tree/TapShield.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "model/ClubDatabase.h"
#include "model/OurPlayer.h"
#include "protocol/Packet.h"
#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/players/ClubAmblem.h"

namespace {

// Design units of the layout
constexpr FittedText::Place badgeCaption{182, 126, 250};
constexpr Rectangle pennantPlace{232, 138, 150, 380};
constexpr Point badgePlace{257, 246}, previousBadge{172, 266}, nextBadge{382, 266};
constexpr double badgeSide = 100, arrowSide = 60;

constexpr double captionLeft = 470, captionRoom = 156, captionText = 20;
constexpr Rectangle nameField{630, 126, 460, 50};
constexpr double nameText = 24, mottoText = 20;
constexpr int longestName = 20, longestMotto = 200;

constexpr double chooserLeft = 760, chooserWidth = 330, underArrows = 24, chooserHeight = 48;
constexpr double lineLeft = 182, lineTop = 526, lineWidth = 916;

/** The positions that are different in the two forms, because the form for a new club also has a field for
 * the name. */
struct Places {
    Rectangle motto;
    double type, level;
};
constexpr Places create{{630, 211, 460, 100}, 376, 471}, edit{{630, 126, 460, 220}, 394, 471};
constexpr double besideField = 25;

/** The left edge of the caption "price", and the vertical middle of its line. */
constexpr Point pricePlace{190, 584};
constexpr double priceCaptionText = 22;
constexpr double afterPrice = 8, coinTop = 563, priceAfterCoin = 10, priceWidth = 200;
constexpr Size coinSize{42, 43};
constexpr Rectangle createButton{770, 550, 320, 70}, saveButton{460, 550, 360, 70};
constexpr double buttonText = 27;

enum { closed = 0, open = 1 };
enum Request { createClub = 0, editClub = 7 };

}  // namespace

// ---- The fields that both forms have

void ClubForm::addChoices() {
    const Places& places = kind == Kind::create ? ::create : ::edit;
    FittedText(*this, badgeCaption, {.sizes = {22}, .color = clubLook::soft, .hasShadow = false})
        .show(Storage::getValue("Badge"));
    addPicture(*this, Assets::pennant, pennantPlace);
    amblem = add(make<ClubAmblem>(badgeSide, badgeSide));
    amblem->moveTo(badgePlace);
    addArrow(previousBadge, "previous badge", Assets::return_up, Assets::return_down,
             [this] { setAmblem(currentAmblemIndex - 1); });
    addArrow(nextBadge, "next badge", Assets::next_up, Assets::next_down,
             [this] { setAmblem(currentAmblemIndex + 1); });

    addCaption("ClubDes", places.motto.y + besideField);
    descriptionInput = add(clubLook::writingField(places.motto, mottoText, true));
    descriptionInput->setMaxChars(longestMotto);
    addCaption("ClubType", places.type);
    typeLabel = addChooser(places.type, "type", &ClubForm::type_club, &ClubForm::setType);
    addCaption("ClubLevelReq", places.level);
    levelLabel = addChooser(places.level, "level", &ClubForm::currentLevel, &ClubForm::setLevel);
    addBlueLine(lineLeft, lineTop, lineWidth);
}

void ClubForm::addCaption(const char* textKey, double middle) {
    const bool isBesideChooser = middle > ::create.motto.y + besideField;
    const double width = isBesideChooser ? chooserLeft - captionLeft - 6 : captionRoom;
    FittedText(
        *this, {captionLeft, middle, width},
        {.sizes = {captionText, 15}, .color = clubLook::soft, .align = TextAlign::left, .hasShadow = false})
        .show(Storage::getValue(textKey));
}

Ref<MButton> ClubForm::addArrow(Point place, const char* arrowName, const engine::TextureRef& up,
                                const engine::TextureRef& down, std::function<void()> act) {
    const auto arrow = add(make<MButtonClose>(arrowSide, arrowSide));
    arrow->setName(arrowName);
    arrow->setPictures(up, down);
    arrow->moveTo(place);
    engine::countEveryTap(*arrow);
    arrow->on(Event::triggered, this, std::move(act));
    return arrow;
}

FittedText ClubForm::addChooser(double middle, const std::string& chooserName, int ClubForm::*value,
                                void (ClubForm::*set)(int)) {
    addPicture(*this, Assets::onlineAmountArea,
               {chooserLeft + underArrows, middle - chooserHeight / 2, chooserWidth - 2 * underArrows,
                chooserHeight});
    const double top = middle - arrowSide / 2;
    addArrow({chooserLeft, top}, ("previous " + chooserName).c_str(), Assets::return_up, Assets::return_down,
             [=, this] { (this->*set)(this->*value - 1); });
    addArrow({chooserLeft + chooserWidth - arrowSide, top}, ("next " + chooserName).c_str(), Assets::next_up,
             Assets::next_down, [=, this] { (this->*set)(this->*value + 1); });
    return FittedText(*this, {chooserLeft + arrowSide, middle, chooserWidth - 2 * arrowSide},
                      {.sizes = {22, 17}, .hasShadow = false});
}

void ClubForm::setAmblem(int index) {
    const int last = int(Assets::amblems.size()) - 1;
    currentAmblemIndex = index > last ? 0 : index < 0 ? last : index;
    amblem->addAmblemWithIndex(currentAmblemIndex);
}

void ClubForm::setType(int type) {
    type_club = type > open ? closed : type < closed ? open : type;
    typeLabel.show(Storage::getValue(type_club == closed ? "ClubType0" : "ClubType1"));
}

void ClubForm::setLevel(int level) {
    const int needed = std::max(1, int(C::club_system_enabled_with_entrance_level));
    // Our own level is the upper limit, even if it is lower than the level that is needed for a new club.
    currentLevel = std::min(std::max(level, needed), OurPlayer::us.level);
    levelLabel.show(std::to_string(currentLevel));
}

void ClubForm::putChoices(Packet& packet) const {
    packet.putUTFStringWithShortInformer(descriptionInput->text());
    packet.putShort(type_club);
    packet.putInt(currentLevel);
    packet.putShort(currentAmblemIndex);
}

// ---- The form for a new club

void ClubCreatePanel::initialize() {
    ClubWindow::initialize();
    addBoard();
    addTitle(Assets::newclubTR, Assets::newclubEN);
    addCaption("ClubName", nameField.y + besideField);
    nameInput = add(clubLook::writingField(nameField, nameText));
    nameInput->setMaxChars(longestName);
    addChoices();
    setAmblem(0);
    setType(open);
    setLevel(int(C::club_system_enabled_with_entrance_level));

    const auto caption =
        add(MStaticPlumo::getUbuntuLabel({.size = priceCaptionText, .color = clubLook::soft}));
    caption->setText(Storage::getValue("ClubPrice"));
    caption->moveTo({pricePlace.x, std::round(pricePlace.y - caption->height() / 2)});
    const double coinLeft = std::round(caption->x() + caption->width() + afterPrice);
    addPicture(*this, Assets::gold, {coinLeft, coinTop, coinSize.width, coinSize.height});
    FittedText(*this, {coinLeft + coinSize.width + priceAfterCoin, pricePlace.y, priceWidth},
               {.sizes = {28, 20}, .color = clubLook::gold, .align = TextAlign::left})
        .show(Tools::getThousandNumberedString(C::club_creating_price));
    addButton<MButtonGreen>(createButton, Storage::getValue("CreateClub2"), buttonText, [this] { found(); });
    addCloseButton();
}

void ClubCreatePanel::found() {
    Packet packet(C::packetCodeClub);
    packet.putByte(createClub);
    packet.putUTFStringWithShortInformer(nameInput->text());
    putChoices(packet);
    Start::logicClass->sendPacketToHost(packet);
}

// ---- The form that changes our club

void ClubEditPanel::initialize() {
    ClubWindow::initialize();
    addBoard();
    addChoices();
    if (const auto club = ClubDatabase::ourClub()) {
        setAmblem(club->amblemIndex);
        setType(club->isOpen ? open : closed);
        setLevel(club->minimum_player_level);
        descriptionInput->setText(club->motto);
    }
    addButton<MButtonGreen>(saveButton, Storage::getValue("SaveChanges"), buttonText, [this] { save(); });
    addCloseButton();
}

void ClubEditPanel::save() {
    Packet packet(C::packetCodeClub);
    packet.putByte(editClub);
    putChoices(packet);
    Start::logicClass->sendPacketToHost(packet);
    screens().removeClubEditPanel();
}
