/*
 * Builds one row from a Content and one of two tables of places, for Pişti or for the landscape
 * games. initialize() adds the caption, the value and the button in turn, and the kind of value
 * decides whether addValue() makes a picture, a text in a field or a plain line of text. The texts
 * come from keys that are looked up again in updateText().
 */
#include "menu/account/AccountRow.h"

#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/PistiColors.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/players/KisiResimGostericiS.h"

namespace {

// In design units, from the row's top left corner. In Pişti the caption is above the value, and in the
// landscape games it is to the left of the value.
struct Places {
    double rowHeight;
    FittedText::Place caption, value, lineOfText;
    Rectangle field, face, button, wideButton;
};
// The field reaches from x = 352 to 714. The value starts at 374 and is 318 wide, which leaves 22
// free at both ends, and the button follows at 734.
constexpr Places landscape{90,
                           {98, 45, 230},
                           {374, 45, 318},
                           {352, 45, 542},
                           {352, 20, 362, 50},
                           {358, 20, 50, 50},
                           {734, 18, 160, 54},
                           {594, 18, 300, 54}};
// Here the field reaches from x = 12 to 192, the value keeps 8 free at both ends, and the button
// starts at 202.
constexpr Places pisti{70,
                       {12, 17, 276},
                       {20, 46, 164},
                       {12, 46, 276},
                       {12, 32, 180, 28},
                       {12, 29, 36, 36},
                       {202, 31, 86, 30},
                       {12, 31, 276, 30}};
// The frame is 58 wide around a face of 50. It starts 4 further left and 4 higher than the face,
// so it stands out equally on all sides.
constexpr Rectangle signPlace{46, 24, 40, 40}, facesFrame{354, 16, 58, 58};

// The part of the field's picture that is stretched, in pixels. The corners of the picture aren't stretched
// but shown at `fieldScale` times their size.
constexpr Rectangle fieldMiddle{33, 30, 324, 6};
constexpr double fieldScale = 0.66;
/** MButton enlarges texts in the landscape games: 13 is shown as 22. */
constexpr int landscapeFontSize = 13, pistiFontSize = 14;

const Places& placesInUse() { return Start::isPisti ? pisti : landscape; }

}  // namespace

// Content refers to the texture of the sign and to the text keys without owning them, so they have
// to outlive the row.
AccountRow::AccountRow(const Content& content) : OptionsSlot(placesInUse().rowHeight), content(content) {}

void AccountRow::initialize() {
    addLine();
    const Places& places = placesInUse();
    if (Start::isPisti) {
        caption = FittedText(
            *this, places.caption,
            {.sizes = {14, 12}, .color = pistiColors::navy, .align = TextAlign::left, .hasShadow = false});
    } else {
        addPicture(*this, content.sign, signPlace);
        caption = FittedText(*this, places.caption, {.sizes = {22, 17}, .align = TextAlign::left});
    }
    addValue();
    // The wide button overlaps the line of text: in Pişti both span x = 12 to 288, and in
    // landscape the button at 594 to 894 covers the end of a text from 352 to 894. That is why the
    // two must not be visible together.
    const Rectangle& place =
        content.value == Content::Value::insteadOfButton ? places.wideButton : places.button;
    const auto made = make<MButtonBlue>(place.width, place.height);
    made->setLabelFontSize(Start::isPisti ? pistiFontSize : landscapeFontSize);
    button = add(made);
    button->moveTo(place.corner());
    // Comes last, because updateText() also writes to the button, which is null until then.
    updateText();
}

void AccountRow::addValue() {
    const Places& places = placesInUse();
    if (content.value == Content::Value::face) {
        face = add(make<KisiResimGostericiS>(places.face.width, places.face.height, true));
        face->moveTo(places.face.corner());
        // Pişti shows the picture without the octagonal mask and the frame.
        if (Start::isPisti) return;
        face->addRoundishMask(KisiResimGostericiS::octagon);
        addPicture(*this, Assets::mprofileImgFrame, facesFrame);
        return;
    }
    const bool hasField = content.value == Content::Value::inField;
    if (hasField)
        placed(add(Start::isPisti
                       ? MStaticPlumo::getGreyWhiteScale9Image()
                       : make<Scale9Image>(getTex(Assets::onlineAmountArea), fieldMiddle, fieldScale)),
               places.field);
    FittedText::Look look{.sizes = {22, 17}, .align = TextAlign::left, .hasShadow = false};
    // The comma joins both assignments into one statement, so both depend on the condition.
    if (Start::isPisti) look.sizes = {14, 11}, look.color = engine::black;
    value = FittedText(*this, hasField ? places.value : places.lineOfText, look);
}

void AccountRow::updateText() {
    caption.show(Storage::getValue(content.caption));
    button->setText(Storage::getValue(content.button));
}

void AccountRow::setCaption(const char* textKey) {
    // Stored as well as shown, so that a later updateText() writes the replacement instead of
    // returning to the first caption.
    content.caption = textKey;
    caption.show(Storage::getValue(textKey));
}

void AccountRow::showValue(const std::string& text) { value.show(text); }

// Needs a row whose value is `face`, because addValue() leaves the face null for the other kinds.
void AccountRow::showFace(const std::shared_ptr<Player>& player) {
    face->loadPlayerAvatar(player, KisiResimGostericiS::avatarSizeSquare);
}
