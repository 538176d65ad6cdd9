// Made by MStaticPlumo::getIconButton and its siblings.
#pragma once
#include "ui/buttons/MButton.h"

/** A row of a menu: a picture, a thin line, a text. */
class MButtonIcon : public MButton {
public:
    MButtonIcon(double width, double height) : MButton(width, height) { setFontName(Font::arial); }

    /** The picture before is taken out but lives on: screens swap those that they keep. */
    void setIcon(const Ref<Node>& icon, double width, double height);
    enum class Separator { black, white };
    /** Counts before the button gets to the stage. */
    void setSeparatorColor(Separator color) { separatorColor = color; }

protected:
    void initialize() override;
    void draw() override;
    /** Gives picture, line and text their places. */
    virtual void myDrawA();

    bool addIconSeparator = true, addBottomEdge = true;
    Ref<Image> separator, bottomEdge;

private:
    Separator separatorColor = Separator::black;
    Ref<Node> iconImage;
};

/** A shortcut: the picture alone. */
class MButtonIconSquare : public MButtonIcon {
public:
    MButtonIconSquare(double width, double height);

    /** The panel that the shortcut stands for. */
    Ref<Node> relatedObject;
    /** The line to its right divides it from the next shortcut; not in landscape. */
    void setDivided(bool isNextOneThere);

protected:
    void initialize() override;
};
