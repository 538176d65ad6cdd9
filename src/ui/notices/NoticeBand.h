#pragma once
#include "facades/Vocabulary.h"

/** A text on a band that comes, stays a moment and goes again. A new text starts over from where it is. */
class NoticeBand : public Control {
public:
    void setTextAndAnimate(const std::string& text);

    // The steps, one after the other.
    void startBecomeVisibleAnimation();
    void startWaitAnimation();
    void startBecomeInvisibleAnimation();

protected:
    /** A place and opacity in which the band rests. */
    struct Rest {
        Point place;
        double alpha = 1;
    };
    struct Seconds {
        double coming, staying, going;
    };
    struct Look {
        engine::TextureRef picture;
        double pictureAlpha = 1;
        /** Design units. */
        double width;
        // Design units; the text can make the band higher.
        double height = 0;
        double paddingTop, paddingBottom = 1;
    };
    void makeBand(const Look& look, const Rest& hidden, const Rest& shown, const Seconds& seconds);
    Node& theBand() const { return *band; }
    /** The band is gone again. */
    virtual void startFinish() {}

private:
    Tween step(double seconds, const Rest& rest);

    Ref<Group> band;
    Ref<Label> infoLabel;
    Rest hidden, shown;
    Seconds seconds{};
};
