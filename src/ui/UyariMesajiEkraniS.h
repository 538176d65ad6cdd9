#pragma once
#include "ui/DialogBox.h"

/** The warning box: a message and Okay. It closes through the screen manager. */
class UyariMesajiEkraniS : public DialogBox {
public:
    UyariMesajiEkraniS() = default;
    void changeTextTo(const std::string& text);

protected:
    void initialize() override;

private:
    void addTitleStrip();
    void close();

    Ref<Label> infoLabel;
};
