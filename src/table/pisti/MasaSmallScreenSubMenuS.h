#pragma once
#include "facades/Vocabulary.h"

class MButton;

/** On small screens the ways out of the table and the sound, behind one button. The table gives them their
 * work. */
class MasaSmallScreenSubMenuS : public Control {
public:
    Ref<MButton> exitTableButton, watchSaloonButton, soundButton;

protected:
    void initialize() override;
};
