#include "signin/EntryBox.h"

#include "assets/Assets.h"
#include "facades/Start.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// Design units
struct Places {
    double side, questionBottom, questionSize, questionLeading, fieldTop, fieldHeight;
    Size okay;
};
constexpr Places landscape{50, 112, 23, 8, 124, 68, {240, 70}}, upright{20, 60, 16, 4, 70, 40, {120, 45}};
constexpr double textSize = 24, textLeft = 24;
/** Dots are small beside letters. */
constexpr double hiddenTextSize = 38;
/** Gives texts of 24 design units. */
constexpr int buttonText = 14;
/** The lower edge of a button belongs to its depth: texts stand in the middle of its face. */
constexpr double faceShift = -3;

const Places& placesInUse() { return Start::isHorizontalNewUI ? landscape : upright; }

/** A long address wraps before it reaches the button that closes the box. */
double questionSide() {
    constexpr double besideClose = 36;
    return std::max(placesInUse().side, besideClose);
}

}  // namespace

void EntryBox::initialize() {
    ground = add(Start::isHorizontalNewUI ? make<Image>(getTex(Assets::popup))
                                          : MStaticPlumo::getFlatImage(Assets::bg_white));
    const Places& places = placesInUse();
    const double size = places.questionSize, leading = places.questionLeading;
    question = add(Start::isHorizontalNewUI
                       ? MStaticPlumo::getUbuntuLabel(
                             {.size = size, .align = TextAlign::center, .leading = leading, .wordWrap = true})
                       : MStaticPlumo::getTimesLabel({.size = size,
                                                      .color = engine::black,
                                                      .align = TextAlign::center,
                                                      .leading = leading,
                                                      .wordWrap = true}));
    input = add(MStaticPlumo::getTextInput(0, places.fieldHeight));
    input->setName(fieldName);
    if (Start::isHorizontalNewUI) dressField();
    input->on(Event::enter, this, [this] { send(Event::enter); });
    okayButton = make<MButtonGreen>(places.okay.width, places.okay.height);
    dressButton(*okayButton);
    add(okayButton);
    okayButton->on(Event::triggered, this, [this] { send(Event::enter); });
}

void EntryBox::dressButton(MButton& button) {
    if (!Start::isHorizontalNewUI) return;
    button.setLabelFontSize(buttonText);
    button.setLabelVerticalCenter(faceShift);
}

/** White on a dark field: a paper-white one would outshine the whole screen. */
void EntryBox::dressField() {
    input->setBackground(make<Image>(getTex(Assets::loginField)));
    input->setFocusedBackground(make<Image>(getTex(Assets::loginFieldChosen)));
    input->setEditorStyle({.size = textSize});
    input->setPaddings({.left = textLeft, .right = textLeft});
}

void EntryBox::hideText() {
    input->setDisplayAsPassword(true);
    if (Start::isHorizontalNewUI) input->setEditorStyle({.size = hiddenTextSize});
}

void EntryBox::resizeNow(Size size) {
    resizeTo(size);
    ground->resizeTo(size);
    const Places& places = placesInUse();
    const double side = places.side;
    question->setWidth(size.width - 2 * questionSide());
    input->moveTo({side, places.fieldTop});
    input->setWidth(size.width - 2 * side);
    ask(question->text());
}

void EntryBox::ask(const std::string& text) {
    MStaticPlumo::setTextToLabel(question, text);
    question->moveTo({questionSide(), placesInUse().questionBottom - question->height()});
}
