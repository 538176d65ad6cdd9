#pragma once
#include "ui/MainScreen.h"

/** The lobby: where players are between saloons. */
class GirisEkraniS : public MainScreen {
public:
    void changeVisibility(bool visible) override;

    // What the lobby's packets tell; without effect until the lobby is built.
    virtual void stopAnimationsNowQuickGameButton() {}
    virtual void showQuickGameSearchersAmountQuickGameButton(int /*searchers*/) {}
    virtual void remainingTimeToRewardedArrived() {}
    /** Where adverts would show after a table, once there are any. */
    virtual void forceInterAdToShow() {}
    virtual void showInterAd() {}

protected:
    void initialize() override;

private:
    void resizeNow();

    Ref<Label> whoWeAre;
};
