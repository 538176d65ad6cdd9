#include "ui/notices/NoticeBand.h"

#include "assets/Assets.h"
#include "ui/MStaticPlumo.h"
#include "ui/Sentence.h"

void NoticeBand::makeBand(const Look& look, const Rest& whenHidden, const Rest& whenShown,
                          const Seconds& times) {
    hidden = whenHidden;
    shown = whenShown;
    seconds = times;

    setTouchable(false);  // so that players can tap the nodes behind the notice
    band = add(make<Group>());
    band->setLayout(HorizontalLayout{.along = Align::middle, .across = Align::middle});
    band->setWidth(look.width);
    band->setMinimumHeight(look.height);
    band->moveTo(hidden.place);
    band->setAlpha(hidden.alpha);
    const auto picture = make<Image>(getTex(look.picture));
    picture->setAlpha(look.pictureAlpha);
    band->setBackground(picture);

    infoLabel = band->add(MStaticPlumo::getUbuntuLabel(
        {.size = 22, .align = TextAlign::center, .leading = 5, .wordWrap = true}));
    infoLabel->setWidth(band->width());
    infoLabel->setPaddings({.top = look.paddingTop, .bottom = look.paddingBottom});
}

void NoticeBand::setTextAndAnimate(const std::string& text) {
    MStaticPlumo::setTextToLabel(infoLabel, fromLeftToRight(text));
    startBecomeVisibleAnimation();
}

Tween NoticeBand::step(double length, const Rest& rest) {
    removeTweens(band.get());
    return tween(band, length).moveTo(rest.place).alpha(rest.alpha).ease(Ease::out).ownedBy(this);
}

void NoticeBand::startBecomeVisibleAnimation() {
    step(seconds.coming, shown).onComplete([this] { startWaitAnimation(); });
}
void NoticeBand::startWaitAnimation() {
    step(seconds.staying, shown).onComplete([this] { startBecomeInvisibleAnimation(); });
}
void NoticeBand::startBecomeInvisibleAnimation() {
    Rest outside = hidden;
    // A band with several lines is higher, so it has to move further up until it is hidden.
    if (hidden.place.y < 0) outside.place.y = std::min(hidden.place.y, -band->height());
    step(seconds.going, outside).onComplete([this] { startFinish(); });
}
