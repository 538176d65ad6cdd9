#pragma once
#include "facades/Vocabulary.h"

/** A row of an options page, as wide as the page. It has a label at the left and a line at the bottom.
 * Subclasses add a control at the right. */
class OptionsSlot : public Control {
public:
    void isimGuncelle(const std::string& text);
    /** Shows the row's texts in the current language. Rows whose text is set by
     * their page don't override this. */
    virtual void updateText() {}
    /** Hides the line at the bottom of the row. The last row of a page doesn't need it. */
    void hideLine() { line->setVisible(false); }

protected:
    /** `height` is in design units. */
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
