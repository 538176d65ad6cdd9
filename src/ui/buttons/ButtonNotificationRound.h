#pragma once
#include "facades/Vocabulary.h"

/** The red counter on the corner of a button. The counter is hidden while its number is 0. */
class ButtonNotificationRound : public Control {
public:
    /** Call this only after the counter was added to the stage. */
    void setNotificationCount(int count);

protected:
    void initialize() override;

private:
    Ref<Image> redCounterImage;
    Ref<Label> notificationLabel;
};
