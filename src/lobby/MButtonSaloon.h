#pragma once
#include "lobby/SaloonList.h"
#include "ui/FittedText.h"
#include "ui/buttons/MButton.h"

/** A saloon in the lobby's lists. A tap asks the server to let us into the saloon. */
class MButtonSaloon : public MButton {
public:
    MButtonSaloon(const SaloonOffer& saloon, bool isFastSaloon);

    /** The saloon, with its current number of players. */
    const SaloonOffer& offer() const { return saloon; }
    /** True for fast and pot saloons, which are in the first list. Classic saloons are in the second list. */
    const bool isFastSaloon;

    void showUserAmount(int amount);
    /** Shows the name again after the language has changed. */
    void refreshName();

protected:
    void initialize() override;

private:
    void clicked();

    SaloonOffer saloon;
    FittedText nameLabel, onlineLabel;
    Ref<Image> iconNotFull, iconFull;
};
