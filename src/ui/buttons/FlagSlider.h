#pragma once
#include "ui/FittedText.h"

/** The slider of the landscape dialogs. What is chosen stands on a flag that rides on the thumb: whoever
 * hears `change` writes it there. */
class FlagSlider : public Slider {
public:
    /** Design units, without the flag above. */
    static constexpr Size size{500, 20};
    enum class Flag { narrow, wide };

    FlagSlider(const Range& range, double first, const FittedText::Look& look);

    void show(const std::string& text, Flag width = Flag::wide);
    /** A small picture before the texts that are shown from now on. */
    void addSign(const engine::TextureRef& slot);

protected:
    void initialize() override;
    void draw() override;

private:
    const FittedText::Look look;
    Ref<Container> flag;
    Ref<Image> ground;
    FittedText label;
    /** What the text leaves free for the sign. */
    double signRoom = 0;
};
