#pragma once
#include "facades/Vocabulary.h"

/** A text on a band that appears, stays for a moment and disappears. A new text starts the animation again
 * from the current place. */
class NoticeBand : public Control {
public:
    void setTextAndAnimate(const std::string& text);

    // The following functions start the three steps of the animation. At its end, each step starts the next
    // one.
    void startBecomeVisibleAnimation();
    void startWaitAnimation();
    void startBecomeInvisibleAnimation();

protected:
    /** The place and the opacity of the band while it is hidden or shown. */
    struct Rest {
        Point place;
        double alpha = 1;
    };
    struct Seconds {
        double coming, staying, going;
    };
    /** All sizes are in design units. A long text makes the band higher than `height`. */
    struct Look {
        engine::TextureRef picture;
        double pictureAlpha = 1;
        double width;
        double height = 0;
        double paddingTop, paddingBottom = 1;
    };
    void makeBand(const Look& look, const Rest& hidden, const Rest& shown, const Seconds& seconds);
    Node& theBand() const { return *band; }
    /** Called after the band has disappeared. */
    virtual void startFinish() {}

private:
    Tween step(double seconds, const Rest& rest);

    Ref<Group> band;
    Ref<Label> infoLabel;
    Rest hidden, shown;
    Seconds seconds{};
};
