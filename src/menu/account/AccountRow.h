#pragma once
#include "menu/OptionsSlot.h"
#include "ui/FittedText.h"

class KisiResimGostericiS;
class MButton;
class Player;

/** A row of the account page: what it is, how it stands, and a button that changes it. */
class AccountRow : public OptionsSlot {
public:
    struct Content {
        /** Landscape screens; in front of the caption. */
        const engine::TextureRef& sign;
        /** Keys of the text table. */
        const char *caption, *button;
        /** The last one stands where the button would, which is wide. */
        enum class Value { inField, face, insteadOfButton } value = Value::inField;
    };
    explicit AccountRow(const Content& content);

    /** Another caption for the time being. */
    void setCaption(const char* textKey);
    void showValue(const std::string& text);
    void showFace(const std::shared_ptr<Player>& player);
    void updateText() override;

    Ref<MButton> button;

protected:
    void initialize() override;

private:
    void addValue();

    Content content;
    FittedText caption, value;
    Ref<KisiResimGostericiS> face;
};
