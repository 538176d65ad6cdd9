#pragma once
#include <algorithm>
#include <vector>

#include "facades/Vocabulary.h"

/**
 * The widgets of a running game's tiles or cards, each with the record that the game keeps of it. What a
 * finger holds stays where the finger is, above all others: whoever moves it only changes the place to which
 * it returns.
 */
template <class Piece>
class PiecesOnTable : public Container {
public:
    using Widget = Ref<Piece>;

    const std::vector<Widget>& all() const { return pieces; }
    template <class Record>
    Widget widgetOf(const Record& record) const {
        const auto found =
            std::ranges::find(pieces, record, [](const auto& widget) { return widget->record(); });
        return record && found != pieces.end() ? *found : Widget{};
    }
    Widget held() const {
        const auto found =
            std::ranges::find_if(pieces, [](const auto& each) { return each->myIsButtonDown(); });
        return found != pieces.end() ? *found : Widget{};
    }

    void clear() {
        for (const Widget& widget : std::exchange(pieces, {})) {
            widget->cancelHold();
            widget->dispose();
        }
    }

    /** Above everything but what is held. */
    void raise(Node* child) {
        toTop(child);
        for (const Widget& widget : pieces)
            if (widget->myIsButtonDown()) toTop(widget.get());
    }

protected:
    std::vector<Widget> pieces;
};
