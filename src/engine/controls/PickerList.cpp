#include "engine/controls/PickerList.h"

#include "engine/controls/Image.h"
#include "engine/tree/Stage.h"
#include "engine/tree/TapShield.h"

namespace engine {
namespace {

std::function<Ref<Node>()>& modalOverlay() {
    static std::function<Ref<Node>()> factory = [] {
        const auto dark = make<Image>(Texture::ofColor(black));
        dark->setAlpha(0.85);
        return dark;
    };
    return factory;
}

}  // namespace

PickerList::PickerList() {
    setButton(make<Button>());
    setCollection(std::make_shared<Collection>());
}

void PickerList::setModalOverlay(std::function<Ref<Node>()> factory) { modalOverlay() = std::move(factory); }

void PickerList::setButton(const Ref<Button>& button) {
    if (opener) opener->dispose();
    opener = add(button);
    opener->setEnabled(isEnabled());
    opener->on(Event::triggered, this, [this](Event& event) {
        event.stop();  // only the picker itself reacts to its button
        open();
        // A list in the middle of the stage may appear under the finger. The shield ignores the second tap of
        // a double tap, which would choose an entry by mistake.
        if (isOpen() && opening == Opening::popUp) shieldFromTaps(*this);
    });
    invalidate();
}

void PickerList::setOpening(Opening kind, double width) {
    opening = kind;
    listWidth = width;
}

void PickerList::setCollection(std::shared_ptr<Collection> collection) {
    if (entries) entries->off(this);
    entries = std::move(collection);
    entries->on(Event::change, this, &PickerList::invalidate);
    invalidate();
}

void PickerList::append(std::string text, std::any data) {
    entries->append(std::make_shared<PickerEntry>(PickerEntry{std::move(text), std::move(data)}));
}

int PickerList::selectedIndex() const { return chosen < static_cast<int>(entries->length()) ? chosen : -1; }

void PickerList::setSelectedIndex(int index) {
    const int before = selectedIndex();
    chosen = index >= 0 && index < static_cast<int>(entries->length()) ? index : -1;
    if (chosen == before) return;
    invalidate();
    send(Event::change);
}

std::shared_ptr<PickerEntry> PickerList::selected() const {
    const int index = selectedIndex();
    return index < 0 ? nullptr : entries->at(static_cast<std::size_t>(index)).as<PickerEntry>();
}

void PickerList::setEnabled(bool value) {
    Control::setEnabled(value);
    opener->setEnabled(value);
    if (!value) close();
}

void PickerList::initialize() {
    on(Event::removedFromStage, this, &PickerList::close);
    on(Event::keyDown, this, &PickerList::onKey);
}

void PickerList::contentChanged() {
    if (!isArranging()) invalidate();
}

void PickerList::draw() {
    const auto entry = selected();
    opener->setText(entry ? entry->text : "");
    if (isWidthSet) opener->setWidth(own.width);
    if (isHeightSet) opener->setHeight(own.height);
    const Size size{opener->width(), opener->height()};
    if (size == own) return;
    own = size;
    boxChanged();
}

void PickerList::open() {
    if (isOpen() || !isOnStage() || !makeRow || entries->length() == 0) return;
    Container& layer = stage()->popUps();
    outside = layer.add(make<Control>());
    outside->resizeTo({stage()->width(), stage()->height()});
    if (opening == Opening::popUp)
        outside->add(modalOverlay()())->resizeTo({stage()->width(), stage()->height()});
    outside->on(Event::touched, this, [this](Event& event) {
        if (event.touch(outside.get(), TouchPhase::began)) close();
    });

    list = layer.add(make<List>());
    list->setLayout(VerticalLayout{.stretchAcross = true});
    list->setRowFactory(makeRow);
    list->setCollection(entries);
    list->setSelectedIndex(selectedIndex());
    list->on(Event::triggered, this, &PickerList::onPicked);
    placeList();

    stage()->on(Event::resize, this, &PickerList::close);
    stage()->focus(this);  // so that the picker receives the back key
}

void PickerList::placeList() {
    const Rectangle button = opener->stageBox();
    const double height = stage()->height(), above = button.y, below = height - button.bottom();
    const bool isPopUp = opening == Opening::popUp;
    const double most = isPopUp ? height : std::max(above, below);
    list->resizeTo({listWidth > 0 ? listWidth : button.width, most});
    const double needed = std::min(most, list->contentLength());
    list->setHeight(needed);
    if (isPopUp) {
        list->moveTo({std::round((stage()->width() - list->width()) / 2), std::round((height - needed) / 2)});
        return;
    }
    const double left = std::clamp(button.x, 0.0, std::max(0.0, stage()->width() - list->width()));
    list->moveTo({left, needed <= below || below >= above ? button.bottom() : button.y - needed});
}

void PickerList::onPicked(Event& event) {
    const auto* row = event.from<ListRow>();
    if (!row) return;
    const int index = row->index();
    close();
    setSelectedIndex(index);
}

void PickerList::onKey(Event& event) {
    if (!isOpen() || event.as<KeyPress>().key != Key::back) return;
    event.stop();
    event.preventDefault();
    close();
}

void PickerList::close() {
    if (!isOpen()) return;
    Stage* on = list->stage();
    list->dispose();
    outside->dispose();
    if (!on) return;
    on->off(this, Event::resize);
    if (on->focused() == this) on->focus(nullptr);
}

void PickerList::onDispose() {
    close();
    Control::onDispose();
}

}  // namespace engine
