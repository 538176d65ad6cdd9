#pragma once
#include "facades/Vocabulary.h"

class MButton;

/**
 * A menu for small screens. It contains the buttons that leave the table, show the saloon and switch the
 * sound. The table connects these buttons to their actions.
 */
class MasaSmallScreenSubMenuS : public Control {
public:
    Ref<MButton> exitTableButton, watchSaloonButton, soundButton;

protected:
    void initialize() override;
};
