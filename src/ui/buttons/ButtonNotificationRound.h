#pragma once
#include "facades/Vocabulary.h"

/** The red counter on the corner of a button. Nobody sees it while there is nothing to count. */
class ButtonNotificationRound : public Control {
public:
    /** Once it is on the stage. */
    void setNotificationCount(int count);

protected:
    void initialize() override;

private:
    Ref<Image> redCounterImage;
    Ref<Label> notificationLabel;
};
