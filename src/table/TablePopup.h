#pragma once
#include "facades/Vocabulary.h"

/** A small window in the middle of the table. The player closes it with its button or with a press beside it.
 * A closed popup isn't used again; the next opening creates a new one. */
class TablePopup : public Control {
protected:
    /** The size is in design units. */
    explicit TablePopup(Size size);

    /** Adds the background picture. Derived classes have to call this before TablePopup::initialize(). */
    void addGround(const engine::TextureRef& picture);
    void addCloseButton();
    void initialize() override;
    /** Moves the popup to the middle of the table. Call this again after the height has changed. */
    void resize();
    virtual void closeByPressOutside(Point place);

    /** How far the popup is above the middle of the table, in design units. */
    double rise = 10;

private:
    void mouse_click(Event& press);

    Ref<Image> bg;
};
