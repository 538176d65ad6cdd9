#pragma once
#include "facades/Vocabulary.h"

class MButton;

/**
 * A box on the connection screen that asks for one text. It has a question, an input field and a button to
 * confirm the text.
 */
class EntryBox : public Control {
public:
    /** The box sends `Event::enter` when the player confirms the text. `fieldName` is the name of the input
     * field, by which it can be found. */
    explicit EntryBox(std::string fieldName) : fieldName(std::move(fieldName)) {}

    /** `size` is in design units. */
    void resizeNow(Size size);
    /** Shows a question above the input field. The question may have several lines. */
    void ask(const std::string& question);
    std::string text() const { return input->text(); }
    void setText(const std::string& text) { input->setText(text); }
    void startWriting() { input->setFocus(); }
    /** Shows dots instead of letters. */
    void hideText();

    /** Gives a button the text style of this box. To be called before the button is added to the stage. */
    static void dressButton(MButton& button);

    Ref<MButton> okayButton;

protected:
    void initialize() override;

private:
    void dressField();

    const std::string fieldName;
    Ref<Image> ground;
    Ref<Label> question;
    Ref<TextInput> input;
};
