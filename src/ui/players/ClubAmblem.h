#pragma once
#include "ui/buttons/MTouchObject.h"

class ButtonNotificationRound;

/** A club's emblem. It may count what is new in our club, and open that club when it is tapped. */
class ClubAmblem : public MTouchObject {
public:
    /** Design units. */
    ClubAmblem(double width, double height, bool isClickable = false, bool withNotificationArea = false);

    /** Below 0 is none. */
    void addAmblemWithIndex(int index);
    void setNotificationCount(int count);

protected:
    void initialize() override;
    bool hearsTouches() const override { return isClickable && MTouchObject::hearsTouches(); }
    void stateChanged() override;

private:
    static void openOurClub();

    bool isClickable, withNotificationArea;
    int loadedAmblemIndex = -1;
    Ref<Image> amblemImage, highlightImage;
    Ref<ButtonNotificationRound> counter;
};
