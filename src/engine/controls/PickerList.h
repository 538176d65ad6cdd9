#pragma once
#include <any>

#include "engine/controls/Button.h"
#include "engine/controls/List.h"

namespace engine {

/** One entry of a picker: the text that the player sees, and any data that belongs to it. */
struct PickerEntry {
    std::string text;
    std::any data = {};

    template <class T>
    const T& as() const {
        return std::any_cast<const T&>(data);
    }
};

/**
 * A button that shows the chosen entry and opens a list of all entries. The collection has to contain
 * PickerEntry records. A row of the list has to send the bubbling event `triggered` when the player picks it.
 *
 * The list closes without a change when the player presses outside of it or uses the back key, when the stage
 * is resized, and when the picker is removed from the stage.
 */
class PickerList : public Control {
public:
    /** `dropDown` opens the list below the button, or above it if there is more room. `popUp` opens it in
     * the middle of the stage and dims everything behind it. */
    enum class Opening { dropDown, popUp };

    PickerList();

    void setButton(const Ref<Button>& button);
    Button& button() const { return *opener; }
    void setRowFactory(List::RowFactory factory) { makeRow = std::move(factory); }
    void setOpening(Opening kind, double listWidth);
    /** Sets the function that makes the dark picture behind a list in the middle of the stage.
     * All pickers use it. */
    static void setModalOverlay(std::function<Ref<Node>()> factory);

    void setCollection(std::shared_ptr<Collection> collection);
    Collection& collection() const { return *entries; }
    void append(std::string text, std::any data = {});

    /** Chooses the entry at this index. An index without an entry, such as -1, chooses none. Sends
     * `change` if the choice is different now. */
    void setSelectedIndex(int index);
    int selectedIndex() const;
    /** The chosen entry, or null if none is chosen. */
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
    /** Covers the whole stage behind the open list, and closes the list when it is pressed. */
    Ref<Control> outside;
    Ref<List> list;
};

}  // namespace engine
