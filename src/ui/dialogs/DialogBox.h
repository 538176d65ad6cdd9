#pragma once
#include "ui/screens/Panel.h"

/** What the question dialog and the warning box share: their ground and the look of their text. */
class DialogBox : public Panel {
public:
    /** Design units on top of the usual height. */
    explicit DialogBox(double extraHeight = 0);
    /** Design units. */
    DialogBox(Size landscape, Size pisti);

    /** The blue ribbon over the upper edge of a box of that width, plain or with a sign in its middle. */
    static void addRibbon(Container& box, double boxWidth, const engine::TextureRef& mark = {});
    /** A wrapped text of that width. Its size is for the older screens, in design units. */
    static Ref<Label> makeText(double width, double olderTextSize, double leading);

protected:
    /** The picture and the mark on the ribbon are the landscape screens'; Pişti's boxes may have a strip by
     * which they are dragged. */
    void addGround(const engine::TextureRef& picture, const engine::TextureRef& mark, bool isMovable = false);
    /** Pişti's strip has no title in boxes that only ask or tell. */
    void addSuitsOnStrip();
    /** The box has its usual height unless a long text needs more. */
    void fitHeight(double needed);
    double usualHeight() const { return shortest; }
    /** A text that leaves so much free at each side. */
    Ref<Label> makeMessage(double sideMargin) const;
    enum class Lines { even, full };
    /** Even lines leave no word alone; full ones break only where the box ends. */
    void write(const Ref<Label>& message, const std::string& text, Lines lines = Lines::even) const;

private:
    void fitGround();

    double shortest;
    Ref<Node> ground;
};
