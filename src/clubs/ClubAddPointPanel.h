#pragma once
#include "clubs/ClubWindow.h"

class FlagSlider;

/** Sells league points for gold. After a purchase, the panel shows how many points we got, and how long we
 * have to wait for the next purchase. */
class ClubAddPointPanel : public ClubWindow {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }
    bool isAboutOurClub() const override { return true; }

    ClubAddPointPanel();

    void refreshData();

protected:
    void initialize() override;

private:
    Ref<Container> addPage();
    void addPurchase();
    void addResult();
    void amountChosen();
    static std::string waitingText();

    Ref<Container> purchase, result;
    Ref<FlagSlider> slider;
    Ref<Image> heap;
    Ref<MButton> buyButton;
    FittedText gained;
    Ref<Label> waiting;
};
