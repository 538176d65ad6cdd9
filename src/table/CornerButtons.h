#pragma once
#include "facades/Vocabulary.h"

class MButton;

/** Chat and menu, in the top right corner of every landscape table. */
class CornerButtons {
public:
    static Ref<MButton> addMenuButton(Container& zone);
    static Ref<MButton> addChatButton(Container& zone);
    /** Where they stand in the window as it is now. */
    static Point menuPlace();
    static Point chatPlace();

    /** The square buttons of a table; design units. */
    static constexpr double buttonSize = 78;
    /** One of them. */
    static Ref<MButton> addSquareButton(Container& zone, Point place, const engine::TextureRef& up,
                                        const engine::TextureRef& down);
    /** One that sorts our tiles or cards; the zone gives it its place. */
    static Ref<MButton> addSortButton(Container& zone, const engine::TextureRef& up,
                                      const engine::TextureRef& down, std::function<void()> sort);
};
