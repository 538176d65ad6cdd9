#pragma once
#include <array>
#include <string>

#include "facades/Vocabulary.h"

class MButton;

/** The upright screens' box: paper below a title strip, by which it is moved. Its kinds are hidden,
 * never disposed, when they close. */
class MovablePaper : public Control {
public:
    void setTitle(const std::string& title);

protected:
    /** Build steps of its kinds call this first, with the size given. */
    void initialize() override;
    /** At the strip's right end; it hides the paper. */
    void addCloseButton();
    /** After the paper has changed its size. */
    void fitFrame();

private:
    Ref<Image> ground;
    Ref<Control> handle, strip;
    std::array<Ref<Image>, 3> borders;
    Ref<Label> headerLabel;
    Ref<MButton> closeButton;
};
