#pragma once
#include <any>

#include "engine/controls/Button.h"
#include "engine/controls/List.h"

namespace engine {

/** What a picker offers: the text that is shown, and what it stands for. */
struct PickerEntry {
    std::string text;
    std::any data = {};

    template <class T>
    const T& as() const {
        return std::any_cast<const T&>(data);
    }
};

/**
 * Shows the chosen entry on a button that opens a list of all. Its collection holds PickerEntry records; its
 * rows send `triggered`, bubbling, when they are picked. A press outside, the back key, a resize of the stage
 * or the picker's going closes the list without a change.
 */
class PickerList : public Control {
public:
    /** Under the button (above it where there is more room), or in the middle over a dimmed stage. */
    enum class Opening { dropDown, popUp };

    PickerList();

    void setButton(const Ref<Button>& button);
    Button& button() const { return *opener; }
    void setRowFactory(List::RowFactory factory) { makeRow = std::move(factory); }
    void setOpening(Opening kind, double listWidth);
    /** What dims the stage behind a list in the middle, for all pickers. */
    static void setModalOverlay(std::function<Ref<Node>()> factory);

    void setCollection(std::shared_ptr<Collection> collection);
    Collection& collection() const { return *entries; }
    void append(std::string text, std::any data = {});

    /** -1 for none; an index that isn't there counts as none. Sends `change` when it differs. */
    void setSelectedIndex(int index);
    int selectedIndex() const;
    /** The chosen entry, or nothing. */
    std::shared_ptr<PickerEntry> selected() const;

    void open();
    void close();
    bool isOpen() const { return bool(list); }

    void setEnabled(bool value) override;

protected:
    void initialize() override;
    void draw() override;
    bool measuresItself() const override { return true; }
    void contentChanged() override;
    void onDispose() override;

private:
    void placeList();
    void onPicked(Event& event);
    void onKey(Event& event);

    Ref<Button> opener;
    std::shared_ptr<Collection> entries;
    int chosen = -1;

    List::RowFactory makeRow;
    Opening opening = Opening::dropDown;
    double listWidth = 0;
    /** While open: everything outside the list, and the list. */
    Ref<Control> outside;
    Ref<List> list;
};

}  // namespace engine
