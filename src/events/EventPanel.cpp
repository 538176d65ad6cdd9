#include "events/EventPanel.h"

#include "ui/DesignArea.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButton.h"

namespace {
constexpr double buttonSide = 60;
}  // namespace

void placeRows(const Ref<List>& list, const Rectangle& rows) {
    constexpr double barWidth = 6, besideRows = 3;
    list->setBarThickness(barWidth);
    placed(list, {rows.x, rows.y, rows.width + besideRows + barWidth, rows.height});
}

void EventPanel::initialize() {
    setNewSize({designWidth, designHeight});
    MStaticPlumo::dimScreenBehind(*this, darkness);
    if (darkness == noDimming) vyrShadow->setTouchable(false);
    Panel::initialize();
}

Node* EventPanel::hitTest(Point local) {
    return darkness == noDimming ? Container::hitTest(local) : Panel::hitTest(local);
}

void EventPanel::resizeNow(double stageWidth, double stageHeight) {
    // The panel is made smaller if the stage is narrower than the panel, as in Pişti.
    setScale(std::min(1.0, stageWidth / ownWidth()));
    Panel::resizeNow(stageWidth, stageHeight);
    // Panel::resizeNow() dims the screen only in the landscape games. Panels for competitions also dim it in
    // Pişti.
    MStaticPlumo::dimScreenBehind(*this);
}

Ref<MButton> EventPanel::addCloseButton(Point place, std::function<void()> close) {
    const auto button = add(make<MButton>(buttonSide, buttonSide));
    button->setPictures(Assets::close_up, Assets::close_down);
    button->moveTo(place);
    button->setName("close");
    button->on(Event::triggered, this, std::move(close));
    return button;
}

Ref<Label> writeParagraph(Container& to, const FittedText::Place& place, const ParagraphLook& look,
                          const std::string& text) {
    const auto label = to.add(MStaticPlumo::getUbuntuLabel(
        {.size = look.size, .color = look.color, .align = look.align, .wordWrap = true}));
    label->setText("A");
    const double lineHeight = label->textSize().height;
    TextStyle style = label->style();
    style.leading = look.step - lineHeight;
    label->setStyle(style);
    label->setWidth(place.width);
    label->setTouchable(false);
    MStaticPlumo::setTextToLabel(label, text);
    label->moveTo({place.left, std::round(place.middle - lineHeight / 2 - style.gutter())});
    return label;
}

Ref<Image> addCentred(Container& to, const engine::TextureRef& slot, Point middle, double height) {
    const auto picture = to.add(make<Image>(getTex(slot)));
    picture->fitHeight(height);
    picture->moveTo(
        {std::round(middle.x - picture->width() / 2), std::round(middle.y - picture->height() / 2)});
    return picture;
}
