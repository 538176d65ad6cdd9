#pragma once
#include "facades/Vocabulary.h"

/** A row of an options page: what it is about at the left, its kind's own control at the right, a line below.
 * It is as wide as its page. */
class OptionsSlot : public Control {
public:
    void isimGuncelle(const std::string& text);
    /** The language has changed. Rows that are named by their page have nothing to do. */
    virtual void updateText() {}
    /** The last row of a page that isn't full. */
    void hideLine() { line->setVisible(false); }

protected:
    /** Design units. */
    explicit OptionsSlot(double height);

    void addLabel();
    void setLabelColor(Color color) { label->setColor(color); }
    void addLine();
    void draw() override;

private:
    std::string text;
    Ref<Label> label;
    Ref<Image> line;
};
