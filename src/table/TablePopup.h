#pragma once
#include "facades/Vocabulary.h"

/** A small window in the middle of the table. A press anywhere else closes it, and so does its button; each
 * opening makes a new one. */
class TablePopup : public Control {
protected:
    /** Design units. */
    explicit TablePopup(Size size);

    /** The ground and the closing button. */
    void addGround(const engine::TextureRef& picture);
    void addCloseButton();
    void initialize() override;
    /** Also after a change of the height. */
    void resize();
    virtual void closeByPressOutside(Point place);

    /** Design units above the middle. */
    double rise = 10;

private:
    void mouse_click(Event& press);

    Ref<Image> bg;
};
