#pragma once
#include "facades/Vocabulary.h"

class MButton;

/** The two buttons in the top right corner of every landscape table: one opens the
 * chat, the other one the menu. */
class CornerButtons {
public:
    static Ref<MButton> addMenuButton(Container& zone);
    static Ref<MButton> addChatButton(Container& zone);
    /** The places of the menu button and the chat button, for the present size of the window */
    static Point menuPlace();
    static Point chatPlace();

    /** The width and height of every square button of a table, in design units. */
    static constexpr double buttonSize = 78;
    /** Adds a square button. The picture `down` is shown while the button is pressed. */
    static Ref<MButton> addSquareButton(Container& zone, Point place, const engine::TextureRef& up,
                                        const engine::TextureRef& down);
    /** Adds a button that sorts our tiles or cards.
     * The table zone moves the button to its place afterwards. */
    static Ref<MButton> addSortButton(Container& zone, const engine::TextureRef& up,
                                      const engine::TextureRef& down, std::function<void()> sort);
};
