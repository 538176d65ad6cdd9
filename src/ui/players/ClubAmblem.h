#pragma once
#include "ui/buttons/MTouchObject.h"

class ButtonNotificationRound;

/**
 * The emblem of a club. It can also show the number of notifications of our club, and open our club when
 * it is tapped.
 */
class ClubAmblem : public MTouchObject {
public:
    /** `width` and `height` are in design units. */
    ClubAmblem(double width, double height, bool isClickable = false, bool withNotificationArea = false);

    /** Shows the emblem with this number, or no emblem if the number is negative. */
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
