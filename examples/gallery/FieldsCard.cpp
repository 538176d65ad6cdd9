#include "examples/gallery/Cards.h"
#include "examples/gallery/Skins.h"

using namespace engine;

namespace {

Ref<TextInput> field(const std::string& prompt, double width) {
    const auto made = make<TextInput>();
    made->resizeTo({width, 40});
    made->setPaddings({10, 6, 10, 6});
    made->setEditorStyle({.size = 18});
    made->setPromptStyle({.size = 18, .color = 0x7F93BE});
    made->setPrompt(prompt);
    made->setBackground(skins::plate(skins::field));
    made->setFocusedBackground(skins::plate(skins::focusedField));
    return made;
}

class EntryRow : public ListRow {
protected:
    void initialize() override {
        setBackground(skins::plate(skins::option));
        caption = add(label("", 17));
        anchor(caption, {.left = 12, .top = 9, .bottom = 9});
        on(Event::touched, this, [this](Event& event) {
            if (press.hear(event, *this) == Press::News::tapped) send(Event::triggered, true);
        });
    }
    void commitData() override {
        caption->setText(data<PickerEntry>()->text);
        caption->setColor(isSelected() ? 0xFFC94C : white);
    }

private:
    Ref<Label> caption;
    Press press;
};

Ref<PickerList> picker(PickerList::Opening opening) {
    const auto made = make<PickerList>();
    made->setWidth(172);
    made->setRowFactory([] { return make<EntryRow>(); });
    made->setOpening(opening, opening == PickerList::Opening::popUp ? 310 : 172);
    Button& button = made->button();
    button.setSkin(skins::plate(skins::blue));
    button.setPressedSkin(skins::plate(skins::pressed(skins::blue)));
    button.label().setStyle(text(17));
    button.setPaddings({12, 10, 12, 13});
    return made;
}

}  // namespace

Ref<Card> fieldsCard() {
    const auto card = make<Card>("Fields and pickers");
    const auto fields = card->add(line(20));
    const auto name = fields->add(field("Your name", 172));
    fields->add(field("Password", 172))->setDisplayAsPassword(true);
    const auto letter = card->add(field("A letter of many lines", Card::innerWidth));
    letter->setMultiline(true);
    letter->setHeight(78);
    const auto greeting = card->add(label("Write a name and press Enter", 16, 0xC9D8F5));
    name->setMaxChars(20);
    name->on(Event::enter, greeting.get(),
             [name, greeting] { greeting->setText("Merhaba, " + name->text() + "!"); });

    const auto pickers = card->add(line(20));
    const auto speed = pickers->add(picker(PickerList::Opening::dropDown));
    for (const int seconds : {5, 10, 15, 20}) speed->append(std::to_string(seconds) + " seconds", seconds);
    speed->setSelectedIndex(1);
    const auto ending = pickers->add(picker(PickerList::Opening::popUp));
    for (const int points : {51, 101, 151, 201}) ending->append("until " + std::to_string(points), points);
    ending->setSelectedIndex(0);
    return card;
}
