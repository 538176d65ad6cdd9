#include "ui/UyariMesajiEkraniS.h"

#include "assets/Assets.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "texts/Storage.h"
#include "ui/MButtonVariants.h"
#include "ui/MStaticPlumo.h"
#include "ui/VArezaControlMovable.h"

namespace {

// Design units. The message stands in the middle of a band.
struct Places {
    double bandTop, bandBottom;
    Size okay;
    /** From the lower edge of the box to the upper one of the button. */
    double okayTop;
};
constexpr Places landscape{50, 240, {150, 69}, 120};
constexpr Places older{35, 160, {110, 30}, 40};
constexpr double bandSide = 20;
constexpr double closeSize = 30, closeMargin = 2.5;

}  // namespace

void UyariMesajiEkraniS::initialize() {
    DialogBox::initialize();
    addGround(Assets::popup, Assets::dialogTells);
    if (!Start::isHorizontalNewUI) addTitleStrip();

    const Places& places = Start::isHorizontalNewUI ? landscape : older;
    const auto band = add(make<Group>());
    band->setLayout(VerticalLayout{.along = Align::middle});
    band->moveTo({Start::sV(bandSide), Start::sV(places.bandTop)});
    band->resizeTo(
        {width() - 2 * Start::sV(bandSide), Start::sV(places.bandBottom) - Start::sV(places.bandTop)});
    infoLabel = band->add(makeMessage(bandSide));

    const auto okay = add(make<MButtonBlue>(places.okay.width, places.okay.height));
    okay->setText(Storage::getValue("Okay"));
    okay->moveTo({std::round((width() - okay->width()) / 2), height() - Start::sV(places.okayTop)});
    okay->on(Event::triggered, this, &UyariMesajiEkraniS::close);
}

void UyariMesajiEkraniS::addTitleStrip() {
    const auto strip = add(make<VArezaControlMovable>());
    strip->setObjectToMove(Ref<Control>(this));
    strip->resizeTo({width(), Start::sV(MainClassS::frontPanelsHeaderHeight)});
    strip->add(MStaticPlumo::getFlatImage(Assets::ubea))->resizeTo({strip->width(), strip->height()});

    const auto cross = add(make<MButtonClose>(closeSize, closeSize));
    cross->moveTo({width() - cross->width() - Start::sV(closeMargin), Start::sV(closeMargin)});
    cross->on(Event::triggered, this, &UyariMesajiEkraniS::close);
}

void UyariMesajiEkraniS::changeTextTo(const std::string& text) {
    MStaticPlumo::setTextToLabel(infoLabel, text);
}

void UyariMesajiEkraniS::close() { LogicClass::mainClass->removeWarningPanel(this); }
