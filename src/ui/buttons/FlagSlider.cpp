#include "ui/buttons/FlagSlider.h"

#include "ui/DesignUnits.h"

namespace {

// Design units
constexpr Size thumbSize{85, 19};
constexpr double trackEnds = 6;
// The sizes of the flag, a small sign above the thumb that shows the chosen value. `flagRise` is the distance
// from the flag's upper edge down to the slider's upper edge.
constexpr double flagRise = 56, flagHeight = 52, narrowFlag = 110, wideFlag = 170;
constexpr double textMiddle = 22, besideText = 10;
constexpr Rectangle signPlace{16, 9, 24, 24};

}  // namespace

FlagSlider::FlagSlider(const Range& range, double first, const FittedText::Look& look) : look(look) {
    resizeTo(size);
    setRange(range);
    setValue(first);
}

void FlagSlider::initialize() {
    Slider::initialize();
    setTrack(make<Image>(getTex(Assets::Slider_frame)));
    const auto thumb = make<Image>(getTex(Assets::Slider_Button));
    thumb->resizeTo(thumbSize);
    setThumb(thumb);
    setInset(trackEnds);
    flag = add(make<Container>());
    flag->setTouchable(false);
    ground = flag->add(make<Image>(getTex(Assets::GoldNumBkg)));
    label = FittedText(*flag, {}, look);
}

void FlagSlider::addSign(const engine::TextureRef& slot) {
    addPicture(*flag, slot, signPlace);
    signRoom = signPlace.width;
}

void FlagSlider::show(const std::string& text, Flag width) {
    const bool isWide = width == Flag::wide;
    ground->setTexture(getTex(isWide ? Assets::GoldNumBkg : Assets::PlayerNumBkg));
    ground->resizeTo({isWide ? wideFlag : narrowFlag, flagHeight});
    label.setPlace({signRoom + besideText, textMiddle, ground->width() - signRoom - 2 * besideText});
    label.show(text);
    invalidate();
}

void FlagSlider::draw() {
    Slider::draw();
    const double thumbMiddle = thumbX() + thumbSize.width / 2;
    flag->moveTo({inWholeUnits(thumbMiddle - ground->width() / 2), -flagRise});
}
