#pragma once
#include "ui/FittedText.h"

/** The slider of the landscape dialogs. A flag above the thumb shows the chosen value. The owner of the
 * slider listens to `change` and sets the flag's text with `show()`. */
class FlagSlider : public Slider {
public:
    /** The size without the flag, in design units. */
    static constexpr Size size{500, 20};
    enum class Flag { narrow, wide };

    FlagSlider(const Range& range, double first, const FittedText::Look& look);

    void show(const std::string& text, Flag width = Flag::wide);
    /** Adds a small picture at the left end of the flag. Texts that are shown afterwards leave
     * space for it. */
    void addSign(const engine::TextureRef& slot);

protected:
    void initialize() override;
    void draw() override;

private:
    const FittedText::Look look;
    Ref<Container> flag;
    Ref<Image> ground;
    FittedText label;
    /** The width that texts leave free for the picture of `addSign()`, or 0. */
    double signRoom = 0;
};
