#pragma once
#include "menu/OptionsSlot.h"
#include "ui/FittedText.h"

class KisiResimGostericiS;
class MButton;
class Player;

/** A row of the account page with a caption, the current value and a button that changes the value. */
class AccountRow : public OptionsSlot {
public:
    struct Content {
        /** The icon in front of the caption. Only the landscape games show it. */
        const engine::TextureRef& sign;
        /** The texts of the caption and the button, as keys of the text table. */
        const char *caption, *button;
        /** How the row shows the value. `inField` is a text in a field, and `face` is the player's picture.
         * `insteadOfButton` is a text that is visible only while the row's button is hidden. */
        enum class Value { inField, face, insteadOfButton } value = Value::inField;
    };
    explicit AccountRow(const Content& content);

    /** Replaces the caption, for example while a new name waits for approval. */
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
