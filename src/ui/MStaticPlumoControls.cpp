// The functions of MStaticPlumo that create inputs, switches, scroll containers and lists.
#include "assets/Assets.h"
#include "facades/Start.h"
#include "ui/MStaticPlumo.h"

namespace {

// Design units
constexpr Size switchSize{100, 50};
constexpr double switchThumb = 60;
/** Additional space beside the text of the landscape games' inputs, because these have round ends. */
constexpr double roundEnds = 10;
/** The distance by which the thumb of a switch moves beyond each end of its track. */
constexpr double switchOverhang = 20;

}  // namespace

Ref<TextInput> MStaticPlumo::getTextInput(double width, double height) {
    const double textSize = Start::isPisti ? 14 : 25, padding = 5;
    const auto input = make<TextInput>();
    input->resizeTo({width, height});
    input->setEditorStyle(
        {.family = Start::isPisti ? "Times" : "Ubuntu", .size = textSize, .color = engine::black});
    input->setPromptStyle({.family = "Times", .size = textSize, .color = engine::black});
    const double atEnds = Start::isPisti ? padding : padding + roundEnds;
    input->setPaddings({atEnds, padding, atEnds, padding});
    input->setBackground(Start::isPisti ? getGreyWhiteScale9Image() : getGreyWhiteScale9ImageTypeIn());
    input->setFocusedBackground(Start::isPisti ? getBlueWhiteScale9Image() : getBlueWhiteScale9ImageTypeIn());
    return input;
}

Ref<Toggle> MStaticPlumo::getToggleSwitch() {
    const auto toggle = make<Toggle>();
    toggle->resizeTo(switchSize);
    const auto thumb = make<Image>(getTex(Assets::toggleButton));
    thumb->resizeTo({switchThumb, switchThumb});
    toggle->setThumb(thumb);
    const auto track = [](const engine::TextureRef& slot) {
        const auto picture = make<Image>(getTex(slot));
        picture->resizeTo(switchSize);
        return picture;
    };
    toggle->setTracks(track(Assets::toggleBackgroundGreen), track(Assets::toggleBackgroundRed));
    toggle->setPaddings(-switchOverhang, -switchOverhang);
    return toggle;
}

Ref<Image> MStaticPlumo::verticalScrollBarFactoryGrey() {
    return getFlatImage(Start::isHorizontalNewUI ? Assets::bg_brown : Assets::bg_grey2);
}

Ref<ScrollContainer> MStaticPlumo::getScrollContainer() {
    const auto container = make<ScrollContainer>();
    container->setBar(verticalScrollBarFactoryGrey());
    return container;
}

Ref<List> MStaticPlumo::getListWithoutFactory() {
    const auto list = make<List>();
    list->setLayout(VerticalLayout{.stretchAcross = true});
    list->setBar(verticalScrollBarFactoryGrey());
    return list;
}
