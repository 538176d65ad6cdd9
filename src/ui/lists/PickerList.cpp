// Drop-down lists: their button, their rows and the function that creates them.
#include "assets/Assets.h"
#include "facades/Start.h"
#include "ui/MStaticPlumo.h"
#include "ui/lists/MItemRendererBase.h"

namespace {

// Design units
constexpr double textSize = 14;
constexpr double buttonLeft = 5, buttonRight = 10, buttonPaddingY = 7;
constexpr double rowPaddingY = 7, rowTextLeft = 30;
constexpr double dotSize = 15, dotLeft = 8;
constexpr double popUpWidth = 310;
constexpr Size arrowSize{11, 7};
constexpr double dimming = 0.85;

/** The button of a drop-down list, with the chosen text at its left end and an arrow at its right end. */
class MButtonCombobox : public Button {
protected:
    void placeContent() override {
        Button::placeContent();
        label().setX(paddings().left);
        const double free = height() - paddings().down() - icon()->height();
        icon()->moveTo({width() - paddings().right - icon()->width(), paddings().top + std::round(free / 2)});
    }
};

class MItemRendererCombobox : public MItemRendererBase {
public:
    MItemRendererCombobox() { accumulatedTimeTouch = 0.05; }

protected:
    void initialize() override {
        MItemRendererBase::initialize();
        setLayout(engine::AnchorLayout{});
        normal = MStaticPlumo::getFlatSkin(Assets::darkwhiteScale9, {1, 1, 2, 2});
        pressed = MStaticPlumo::getFlatSkin(Assets::blueScale9, {2, 2, 2, 2});
        setBackground(pressed);
        setBackground(normal);
        text = add(MStaticPlumo::getArialLabel({.size = textSize, .color = engine::black}));
        text->setPaddings({.top = rowPaddingY, .bottom = rowPaddingY});
        anchor(text, {.left = rowTextLeft, .top = 0});
        dot = add(make<Image>(getTex(Assets::blueBall)));
        dot->resizeTo({dotSize, dotSize});
        anchor(dot, {.left = dotLeft, .verticalCentre = 0});
        on(StateChange, this, [this] { setBackground(currentState() == State::down ? pressed : normal); });
        on(Event::change, this, [this] { dot->setVisible(isSelected()); });
    }
    void commitData() override {
        const auto entry = data<PickerEntry>();
        MStaticPlumo::setTextToLabel(text, entry ? entry->text : "");
        dot->setVisible(isSelected());
    }

private:
    Ref<Node> normal, pressed;
    Ref<Label> text;
    Ref<Image> dot;
};

}  // namespace

// The second parameter, the height, has no effect. The height of the list's button depends on its text.
Ref<PickerList> MStaticPlumo::getPickerList(double width, double /*height*/) {
    PickerList::setModalOverlay([] {
        const Ref<Node> dark = make<Image>(engine::Texture::ofColor(engine::black));
        dark->setAlpha(dimming);
        return dark;
    });

    const auto button = make<MButtonCombobox>();
    button->setSkin(getFlatSkin(Assets::cb_bg, {5, 5, 127, 12}));
    button->label().setStyle({.family = "Arial", .size = textSize, .color = engine::black});
    const auto arrow = getFlatImage(Assets::down5);
    arrow->resizeTo(arrowSize);
    button->setIcon(arrow);
    button->setPaddings(
        {.left = buttonLeft, .top = buttonPaddingY, .right = buttonRight, .bottom = buttonPaddingY});

    const auto picker = make<PickerList>();
    picker->setButton(button);
    picker->setWidth(width);
    picker->setRowFactory([] { return Ref<ListRow>(make<MItemRendererCombobox>()); });
    if (Start::isMobile())
        picker->setOpening(PickerList::Opening::popUp, popUpWidth);
    else
        picker->setOpening(PickerList::Opening::dropDown, width);
    return picker;
}
