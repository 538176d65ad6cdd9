// Creates the e-mail form and the password panel, and places their parts.
#include "facades/Start.h"
#include "signin/EmailSignIn.h"
#include "signin/EntryBox.h"
#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/dialogs/DialogBox.h"
#include "ui/dialogs/WaitingPanelS.h"
#include "ui/screens/PistiSurfaces.h"

namespace {

// Design units
struct Places {
    double side, buttonsTop;
    Size button, wideButton;
    double passwordGrowth, wideButtonTop, wideButtonGap;
    double close, closeMargin;
};
constexpr Places landscape{50, 246, {240, 70}, {300, 70}, 60, 222, 14, 64, 12};
constexpr Places upright{20, 130, {125, 45}, {220, 45}, 0, 130, 10, 30, 3};
constexpr double landscapeWidth = 600, titleSize = 25, titleMiddle = 8;
constexpr double paperHeight = 250;

const Places& placesInUse() { return Start::isHorizontalNewUI ? landscape : upright; }

}  // namespace

void EmailSignIn::initialize() {
    if (!Start::isHorizontalNewUI) felt = add(make<FeltGround>());
    const Places& places = placesInUse();
    const auto addBox = [this](const char* name, void (EmailSignIn::*enter)()) {
        const auto box = add(make<EntryBox>(name));
        box->on(Event::enter, this, enter);
        return box;
    };
    contentHolderForInputEntering = addBox("e-mail address", &EmailSignIn::inputEnteringOkayButton_clicked);
    inputEnteringCancelButton =
        addButton(*contentHolderForInputEntering,
                  make<MButtonBlue>(places.button.width, places.button.height), &EmailSignIn::close);
    inputEnteringCancelButton->setName("close e-mail");

    contentHolderPasswordEntering = addBox("password", &EmailSignIn::passwordEnteringOkayButton_clicked);
    contentHolderPasswordEntering->hideText();
    contentHolderPasswordEntering->setVisible(false);
    passwordForgetButton = addButton(*contentHolderPasswordEntering,
                                     make<MButtonBlue>(places.wideButton.width, places.wideButton.height),
                                     &EmailSignIn::passwordForgetButton_clicked);
    passwordForgetButton->setVisible(false);
    passwordPanelClose =
        addButton(*contentHolderPasswordEntering, make<MButtonClose>(places.close, places.close),
                  &EmailSignIn::passwordPanelCloseClick);

    passwordPanelClose->setName("close password");

    waitPanel = add(make<WaitingPanelS>(true, true, Storage::getValue("Logging")));
    waitPanel->setVisible(false);
    if (!Start::isHorizontalNewUI) return;
    DialogBox::addRibbon(*contentHolderForInputEntering, landscapeWidth);
    title = contentHolderForInputEntering->add(
        MStaticPlumo::getShadowedLabel({.size = titleSize, .align = TextAlign::center}));
}

Ref<MButton> EmailSignIn::addButton(EntryBox& box, const Ref<MButton>& button, void (EmailSignIn::*click)()) {
    EntryBox::dressButton(*button);
    button->on(Event::triggered, this, click);
    return box.add(button);
}

Size EmailSignIn::boxSize() const { return {width(), felt ? std::min(paperHeight, height()) : height()}; }

void EmailSignIn::resizeNow(Size size) {
    resizeTo(size);
    if (felt) {
        setClip(Rectangle{0, 0, size.width, size.height});
        felt->setY(-y());  // aligned with the green background of the other screens
    } else {
        MStaticPlumo::dimScreenBehind(*this);
    }
    const Places& places = placesInUse();
    const double top = places.buttonsTop, side = places.side;

    contentHolderForInputEntering->resizeNow(boxSize());
    contentHolderForInputEntering->ask(Storage::getValue("EnterEmail"));
    inputEnteringCancelButton->moveTo({side, top});
    const Ref<MButton>& okay = contentHolderForInputEntering->okayButton;
    okay->moveTo({size.width - side - okay->width(), top});
    waitPanel->resizeNow(boxSize().width, boxSize().height);
    placePasswordPanel();

    okay->setText(Storage::getValue("Okay"));
    contentHolderPasswordEntering->okayButton->setText(Storage::getValue("Okay"));
    inputEnteringCancelButton->setText(Storage::getValue("Cancel"));
    passwordForgetButton->setText(Storage::getValue("ForgotPass"));
    waitPanel->setTextToWrite(Storage::getValue("Logging"));
    if (!title) return;
    MStaticPlumo::setTextToLabel(title, Storage::getValue("LoginEmail"));
    title->moveTo({std::round((size.width - title->width()) / 2), titleMiddle - title->height() / 2});
}

void EmailSignIn::placePasswordPanel() {
    const Places& places = placesInUse();
    const double growth = places.passwordGrowth;
    EntryBox& box = *contentHolderPasswordEntering;
    box.resizeNow({boxSize().width, boxSize().height + growth});
    box.setY(-growth / 2);
    const auto centre = [&box](const Ref<MButton>& button, double top) {
        button->moveTo({std::round((box.width() - button->width()) / 2), top});
    };
    box.okayButton->setNewSize(places.wideButton.width, places.wideButton.height);
    centre(box.okayButton, places.wideButtonTop);
    centre(passwordForgetButton, box.okayButton->y() + box.okayButton->height() + places.wideButtonGap);
    passwordPanelClose->moveTo(
        {box.width() - passwordPanelClose->width() - places.closeMargin, places.closeMargin});
}

/** Shows the waiting panel in front of the open box. The panel gets the place and the size of the box, so
 * that it covers the whole box. */
void EmailSignIn::showWaiting() {
    const Control& covered = contentHolderPasswordEntering->isVisible() ? *contentHolderPasswordEntering
                                                                        : *contentHolderForInputEntering;
    waitPanel->setY(covered.y());
    waitPanel->resizeNow(covered.width(), covered.height());
    waitPanel->startAnimationsNow();
    waitPanel->setVisible(true);
}
