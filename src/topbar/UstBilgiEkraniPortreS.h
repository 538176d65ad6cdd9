#pragma once
#include "ui/buttons/MTouchObject.h"

class KisiResimGostericiS;

/** We ourselves, at the right end of Pişti's top bar: face, name and points. A tap opens our profile. */
class UstBilgiEkraniPortreS : public MTouchObject {
public:
    static constexpr double imageHeight = 30;  // design units

    UstBilgiEkraniPortreS();

    /** Does nothing before we are signed in. */
    void loadInfoNow();

protected:
    void initialize() override;
    void stateChanged() override;

private:
    Ref<Label> addLine(const Ref<Label>& line, double top);

    Ref<KisiResimGostericiS> avatar;
    Ref<Label> nameLabel, pointLabel;
    /** Over everything while it is pressed. */
    Ref<Image> hlImage;
};
