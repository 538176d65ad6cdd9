#include "ui/dialogs/UyariMesajiEkraniS.h"

#include "assets/Assets.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "texts/Storage.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// In design units. The message is centred between `bandTop` and `bandBottom`.
struct Places {
    double bandTop, bandBottom;
    Size okay;
    /** The distance from the lower edge of the box up to the upper edge of the button. */
    double okayTop;
};
constexpr Places landscape{50, 240, {150, 69}, 120};
constexpr Places pisti{35, 160, {110, 30}, 40};
constexpr double bandSide = 20;
constexpr double closeSize = 30, closeMargin = 3;

const Places& placesInUse() { return Start::isHorizontalNewUI ? landscape : pisti; }

}  // namespace

void UyariMesajiEkraniS::initialize() {
    DialogBox::initialize();
    addGround(Assets::popup, Assets::dialogTells, true);
    if (!Start::isHorizontalNewUI) {
        addSuitsOnStrip();
        addCloseButton();
    }

    const Places& places = placesInUse();
    band = add(make<Group>());
    band->setLayout(VerticalLayout{.along = Align::middle});
    band->moveTo({bandSide, places.bandTop});
    band->setWidth(width() - 2 * bandSide);
    infoLabel = band->add(makeMessage(bandSide));

    okayButton = add(make<MButtonBlue>(places.okay.width, places.okay.height));
    okayButton->setName("close warning");
    okayButton->setText(Storage::getValue("Okay"));
    okayButton->on(Event::triggered, this, &UyariMesajiEkraniS::close);
    placeMessage();
}

void UyariMesajiEkraniS::placeMessage() {
    const Places& places = placesInUse();
    const double room = places.bandBottom - places.bandTop;
    const double needed = std::max(room, infoLabel->height());
    band->setHeight(needed);
    fitHeight(usualHeight() + needed - room);
    okayButton->moveTo({std::round((ownWidth() - okayButton->width()) / 2), ownHeight() - places.okayTop});
}

void UyariMesajiEkraniS::addCloseButton() {
    const auto cross = add(make<MButtonClose>(closeSize, closeSize));
    cross->moveTo({width() - cross->width() - closeMargin, closeMargin});
    cross->on(Event::triggered, this, &UyariMesajiEkraniS::close);
}

void UyariMesajiEkraniS::changeTextTo(const std::string& text) {
    write(infoLabel, text);
    placeMessage();
}

void UyariMesajiEkraniS::addNext(const std::string& text) {
    constexpr std::size_t mostThatAnybodyReads = 20;
    if (next.size() < mostThatAnybodyReads) next.push_back(text);
}

bool UyariMesajiEkraniS::showNext() {
    if (next.empty()) return false;
    changeTextTo(next.front());
    next.pop_front();
    return true;
}

void UyariMesajiEkraniS::close() { screens().removeWarningPanel(this); }
