#pragma once
#include "clubs/ClubWindow.h"

class FlagSlider;

/** Gold for league points, once a day; until then it tells what we got and how long to wait. */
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
