#pragma once
#include "lobby/SaloonList.h"
#include "ui/FittedText.h"
#include "ui/buttons/MButton.h"

/** One saloon of the lobby's lists. A tap asks to enter it. */
class MButtonSaloon : public MButton {
public:
    MButtonSaloon(const SaloonOffer& saloon, bool isFastSaloon);

    /** As it is now. */
    const SaloonOffer& offer() const { return saloon; }
    /** Fast and pot saloons stand in the first list. */
    const bool isFastSaloon;

    void showUserAmount(int amount);
    /** In the player's language. */
    void refreshName();

protected:
    void initialize() override;

private:
    void clicked();

    SaloonOffer saloon;
    FittedText nameLabel, onlineLabel;
    Ref<Image> iconNotFull, iconFull;
};
