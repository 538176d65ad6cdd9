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
/** The dots of a hidden text are drawn in this larger size, because they are smaller than letters. */
constexpr double hiddenTextSize = 38;
/** MButton enlarges this value to a text size of 24 design units. */
constexpr int buttonText = 14;
/** Moves the text of a button up. The lower edge of the button's picture shows the thickness of the button,
 * so the middle of its front is higher than the middle of the picture. */
constexpr double faceShift = -3;

const Places& placesInUse() { return Start::isHorizontalNewUI ? landscape : upright; }

/** The margin beside the question. The question can contain a long e-mail address, which must not reach the
 * button that closes the box. */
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

/** Gives the input field a dark background, because a white field would be too bright on the dark screen. */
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
