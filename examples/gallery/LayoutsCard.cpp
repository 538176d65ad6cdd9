#include "examples/gallery/Cards.h"
#include "examples/gallery/Skins.h"

using namespace engine;

namespace {

constexpr Size exhibit{112, 84};

Ref<Image> piece(double width, double height) {
    const auto made = skins::plate(skins::ivory);
    made->resizeTo({width, height});
    return made;
}

Ref<Group> show(const std::string& caption, const Layout& layout, std::initializer_list<Size> pieces) {
    const auto column = make<Group>();
    column->setLayout(VerticalLayout{.gap = 2, .across = Align::middle});
    const auto group = column->add(make<Group>());
    group->resizeTo(exhibit);
    group->setBackground(skins::plate(skins::field));
    group->setLayout(layout);
    for (const Size& size : pieces) group->add(piece(size.width, size.height));
    column->add(label(caption, 14, 0xC9D8F5));
    return column;
}

Ref<Group> showAnchors() {
    const auto column = show("anchors", AnchorLayout{}, {{22, 22}, {24, 14}, {1, 14}, {20, 14}});
    auto* group = dynamic_cast<Group*>(column->childAt(0));
    // Child 0 is the background, so this function skips it.
    const auto child = [&](std::size_t index) { return group->childAt(index + 1); };
    group->anchor(child(0), {.horizontalCentre = 0, .verticalCentre = -4});
    group->anchor(child(1), {.right = 6, .top = 6});
    group->anchor(child(2), {.left = 6, .right = 6, .bottom = 6});
    group->anchor(child(3), {.left = 6, .top = 6});
    return column;
}

}  // namespace

Ref<Card> layoutsCard() {
    const auto card = make<Card>("Layouts");
    const auto exhibits = card->add(make<Group>());
    exhibits->setLayout(
        TiledLayout{.columns = 3, .columnWidth = exhibit.width, .gapAcross = 14, .gapDown = 10});
    const Paddings edge{6, 6, 6, 6};
    exhibits->add(show("horizontal", HorizontalLayout{.gap = 5, .paddings = edge, .across = Align::middle},
                       {{20, 30}, {28, 60}, {20, 20}}));
    exhibits->add(show("vertical", VerticalLayout{.gap = 5, .paddings = edge, .stretchAcross = true},
                       {{20, 16}, {20, 22}, {20, 16}}));
    exhibits->add(show("flow",
                       FlowLayout{.gapAcross = 5, .gapDown = 5, .paddings = edge, .along = Align::middle},
                       {{30, 20}, {50, 20}, {40, 20}, {20, 20}, {64, 20}}));
    exhibits->add(show(
        "tiled", TiledLayout{.columns = 3, .columnWidth = 28, .gapAcross = 8, .gapDown = 6, .paddings = edge},
        {{28, 32}, {28, 20}, {28, 32}, {28, 32}, {28, 32}}));
    exhibits->add(showAnchors());
    exhibits->add(
        show("overlapping",
             HorizontalLayout{.gap = -14, .paddings = edge, .along = Align::middle, .across = Align::middle},
             {{30, 44}, {30, 44}, {30, 44}, {30, 44}, {30, 44}}));
    return card;
}
