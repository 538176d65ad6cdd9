#pragma once
#include "facades/Vocabulary.h"

class MButton;

/** A box on the connection screen that asks for one text: a question, a field, and a button that takes it. */
class EntryBox : public Control {
public:
    /** Sends `Event::enter` when the text is to be taken. The name is the field's, for finding it. */
    explicit EntryBox(std::string fieldName) : fieldName(std::move(fieldName)) {}

    /** Design units. */
    void resizeNow(Size size);
    /** The question stands above the field, however many lines it has. */
    void ask(const std::string& question);
    std::string text() const { return input->text(); }
    void setText(const std::string& text) { input->setText(text); }
    void startWriting() { input->setFocus(); }
    /** Shows dots instead of letters. */
    void hideText();

    /** Gives a button the texts of this box; before it is added. */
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
