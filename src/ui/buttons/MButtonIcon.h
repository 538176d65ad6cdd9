// Buttons with an icon. Create them with MStaticPlumo::getIconButton() or getIconButtonSquare().
#pragma once
#include "ui/buttons/MButton.h"

/** A row of a menu with an icon, a thin vertical line and a text. */
class MButtonIcon : public MButton {
public:
    MButtonIcon(double width, double height) : MButton(width, height) { setFontName(Font::arial); }

    /** Replaces the icon. The previous icon is removed from the button but not disposed, so it can
     * be used again. */
    void setIcon(const Ref<Node>& icon, double width, double height);
    enum class Separator { black, white };
    /** Has an effect only before the button is added to the stage. */
    void setSeparatorColor(Separator color) { separatorColor = color; }

protected:
    void initialize() override;
    void draw() override;
    /** Places the icon, the lines and the text. */
    virtual void myDrawA();

    bool addIconSeparator = true, addBottomEdge = true;
    Ref<Image> separator, bottomEdge;

private:
    Separator separatorColor = Separator::black;
    Ref<Node> iconImage;
};

/** A shortcut in the top bar, which shows only an icon. */
class MButtonIconSquare : public MButtonIcon {
public:
    MButtonIconSquare(double width, double height);

    /** The panel that a tap on the shortcut opens. The shortcut to the friend requests contains a reference
     * to itself instead, because the friend requests have no panel of their own. */
    Ref<Node> relatedObject;
    /** In Pişti, shows or hides the line between this shortcut and the next one. */
    void setDivided(bool isNextOneThere);

protected:
    void initialize() override;
};
