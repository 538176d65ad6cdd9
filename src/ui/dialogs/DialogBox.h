#pragma once
#include "ui/screens/Panel.h"

/** The base of questions, warnings and forms. It draws their background and creates their texts. */
class DialogBox : public Panel {
public:
    /** Creates a box of the usual size. `extraHeight`, in design units, is added to its height. */
    explicit DialogBox(double extraHeight = 0);
    /** The sizes of the box in the landscape games and in Pişti, in design units. */
    DialogBox(Size landscape, Size pisti);

    /** Adds the blue ribbon at the upper edge of a landscape box. `mark` is a sign in the middle
     * of the ribbon. */
    static void addRibbon(Container& box, double boxWidth, const engine::TextureRef& mark = {});
    /** Creates a centred text that is wrapped at this width. `textSizeInPisti` is used only in Pişti. */
    static Ref<Label> makeText(double width, double textSizeInPisti, double leading);

protected:
    /** Adds the background. `picture` and `mark`, the sign on the ribbon, are used in the landscape games. In
     * Pişti, a movable box gets a strip by which players can drag it. */
    void addGround(const engine::TextureRef& picture, const engine::TextureRef& mark, bool isMovable = false);
    /** Draws the four card suits on the strip of a Pişti box. Questions and warnings have them in place
     * of a title. */
    void addSuitsOnStrip();
    /** Sets the height of the box to `needed`, but never less than the usual height. */
    void fitHeight(double needed);
    double usualHeight() const { return shortest; }
    /** Creates a text that leaves this margin free at both sides of the box. */
    Ref<Label> makeMessage(double sideMargin) const;
    /** `even`: all lines have a similar length, so that no word is alone in the last line. `full`: the lines
     * use the whole width of the text. */
    enum class Lines { even, full };
    void write(const Ref<Label>& message, const std::string& text, Lines lines = Lines::even) const;

private:
    void fitGround();

    double shortest;
    Ref<Node> ground;
};
