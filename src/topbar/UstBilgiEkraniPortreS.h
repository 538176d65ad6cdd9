#pragma once
#include "ui/buttons/MTouchObject.h"

class KisiResimGostericiS;

/** Our own picture, name and points at the right end of Pişti's top bar. A tap opens our profile. */
class UstBilgiEkraniPortreS : public MTouchObject {
public:
    static constexpr double imageHeight = 30;  // design units

    UstBilgiEkraniPortreS();

    /** Updates our picture, name and points. Does nothing before we are signed in. */
    void loadInfoNow();

protected:
    void initialize() override;
    void stateChanged() override;

private:
    Ref<Label> addLine(const Ref<Label>& line, double top);

    Ref<KisiResimGostericiS> avatar;
    Ref<Label> nameLabel, pointLabel;
    /** A light that covers this control while it is pressed. */
    Ref<Image> hlImage;
};
