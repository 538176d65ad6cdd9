#include "examples/gallery/Cards.h"
#include "examples/gallery/Skins.h"

using namespace engine;

namespace {

Ref<Button> button(const std::string& caption, const skins::Plate& look) {
    const auto made = make<Button>();
    made->resizeTo({82, 46});
    made->setSkin(skins::plate(look));
    made->setPressedSkin(skins::plate(skins::pressed(look)));
    made->setPaddings({.bottom = 4});
    made->label().setStyle(text(18));
    made->label().setShadow(DropShadow{});
    made->setText(caption);
    return made;
}

Ref<Toggle> toggle(bool hasTwoTracks) {
    const auto made = make<Toggle>();
    made->resizeTo({72, 34});
    const auto track = [](const skins::Plate& look) { return skins::plate(skins::slim(look)); };
    if (hasTwoTracks)
        made->setTracks(track(skins::green), track(skins::red));
    else
        made->setTracks(track(skins::blue));
    const auto thumb = skins::plate(skins::knob);
    thumb->resizeTo({46, 46});
    made->setThumb(thumb);
    made->setPaddings(-8, -8);
    return made;
}

Ref<ProgressBar> progressBar() {
    const auto made = make<ProgressBar>();
    made->resizeTo({Card::innerWidth, 22});
    made->setBackground(skins::plate(skins::slim(skins::field)));
    made->setFill(skins::plate(skins::slim(skins::green)));
    return made;
}

}  // namespace

Ref<Card> buttonsCard() {
    const auto card = make<Card>("Buttons, switches, sliders");
    const auto buttons = card->add(line(12));
    const auto count = card->add(label("Not tapped yet", 16, 0xC9D8F5));
    for (const auto& each :
         {button("Play", skins::green), button("Sort", skins::blue), button("Leave", skins::red)})
        buttons->add(each);
    // The event bubbles up from the buttons, so one listener at their group is enough.
    buttons->on(Event::triggered, count.get(), [taps = 0, count](Event& event) mutable {
        count->setText("Taps: " + std::to_string(++taps) + ", the last on " +
                       event.from<Button>()->label().text());
    });
    buttons->add(button("Wait", skins::grey))->setEnabled(false);

    const auto switches = card->add(line(20));
    switches->setHeight(56);
    switches->add(label("Sound", 16));
    switches->add(toggle(true))->setSelected(true);
    switches->add(label("Chat", 16));
    switches->add(toggle(false));

    const auto stake = card->add(line(16));
    const auto chooser = stake->add(slider());
    chooser->setRange({.minimum = 100, .maximum = 1100, .step = 100});
    const auto value = stake->add(label("100", 18, 0xFFDF01));
    const auto bar = card->add(progressBar());
    chooser->on(Event::change, value.get(), [chooser, value, bar] {
        value->setText(std::to_string(std::lround(chooser->value())));
        bar->setValue(chooser->position() / double(chooser->greatestPosition()));
    });
    chooser->setValue(600);
    return card;
}
