#pragma once
#include <array>
#include <string>

#include "facades/Vocabulary.h"

class MButton;

/** A box of Pişti that looks like paper. Players drag it by the strip with its title. A closed box is hidden,
 * not disposed, so that it can be shown again. */
class MovablePaper : public Control {
public:
    void setTitle(const std::string& title);

protected:
    /** Derived classes set the size and then call this function before they add their own nodes. */
    void initialize() override;
    /** Adds a button at the right end of the strip, which hides the box. */
    void addCloseButton();
    /** Fits the borders, the strip and the title to the box. Call this after the box has changed its size. */
    void fitFrame();

private:
    Ref<Image> ground;
    Ref<Control> handle, strip;
    std::array<Ref<Image>, 3> borders;
    Ref<Label> headerLabel;
    Ref<MButton> closeButton;
};
