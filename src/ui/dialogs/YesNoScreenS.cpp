#include "ui/dialogs/YesNoScreenS.h"

#include "assets/Assets.h"
#include "facades/C.h"
#include "facades/Start.h"
#include "settings/PersistentData.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/screens/PistiSurfaces.h"

namespace {

// Design units
struct Places {
    double questionTop;
    Size button;
    double buttonSide, buttonBottom;
};
constexpr Places landscape{100, {180, 69}, 80, 50};
constexpr Places pisti{45, {120, 30}, 20, 15};
constexpr double questionMargin = 10;
/** The smallest distance between a long question and the buttons. */
constexpr double questionGap = 10;
constexpr double titleHeight = 35;

const Places& placesInUse() { return Start::isHorizontalNewUI ? landscape : pisti; }

constexpr Size coinSize{41, 42};
constexpr double coinTop = 93;

/** Returns the left edge of the coin, which is drawn to the right of the amount of gold in the question. This
 * place depends on the language and on the number of digits. */
double coinLeft() {
    const bool isShort = C::rewarded_ad_point_reward < 1000;
    if (PersistentData::getLanguage() == PersistentData::languageStringTR) return isShort ? 301 : 352;
    return isShort ? 317 : 325;
}

}  // namespace

void YesNoScreenS::initialize() {
    DialogBox::initialize();
    addGround(Assets::SaloonNewTablePanelBkg, Assets::dialogAsks);
    if (!Start::isHorizontalNewUI) {
        add(make<NavyBar>(NavyBar::GoldLine::atFoot))->resizeTo({width(), titleHeight});
        addSuitsOnStrip();
    }

    const Places& places = placesInUse();
    questionLabel = add(makeMessage(questionMargin));
    questionLabel->moveTo({questionMargin, places.questionTop});

    yesButton = add(make<MButtonBlue>(places.button.width, places.button.height));
    noButton = add(make<MButtonBlue>(places.button.width, places.button.height));
    showTexts();
}

void YesNoScreenS::setTexts(const std::string& question, const std::string& yes, const std::string& no) {
    questionText = question;
    yesButtonText = yes;
    noButtonText = no;
    if (questionLabel) showTexts();
}

void YesNoScreenS::showTexts() {
    write(questionLabel, questionText);
    yesButton->setText(yesButtonText);
    noButton->setText(noButtonText);

    const Places& places = placesInUse();
    const double below = yesButton->height() + places.buttonBottom;
    fitHeight(questionLabel->y() + questionLabel->height() + questionGap + below);
    const double side = places.buttonSide, top = ownHeight() - below;
    yesButton->moveTo({side, top});
    noButton->moveTo({ownWidth() - noButton->width() - side, top});
}

void YesNoScreenS::addGoldIconToQuestion() {
    // `coinLeft()` is correct only if the lines of the question use the whole width of the dialog.
    write(questionLabel, questionText, Lines::full);
    const auto coin = add(make<Image>(getTex(Assets::gold)));
    coin->resizeTo(coinSize);
    coin->moveTo({coinLeft(), coinTop});
}
