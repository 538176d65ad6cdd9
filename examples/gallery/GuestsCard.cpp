#include "examples/gallery/Cards.h"
#include "examples/gallery/Skins.h"

using namespace engine;

namespace {

struct Guest {
    std::string name;
    int gold;
    /** The row of a host is higher, because it has a second line of text. */
    bool isHost;
};

class GuestRow : public ListRow {
protected:
    void initialize() override {
        plain = skins::plate(skins::row);
        chosen = skins::plate(skins::chosenRow);
        setBackground(chosen);
        setBackground(plain);
        name = add(label("", 17));
        name->setWidth(210);
        name->setEllipsis(true);
        gold = add(label("", 16, 0xFFDF01));
        host = add(label("Host of a table", 13, 0xC9D8F5));
        anchor(name, {.left = 12, .top = 8});
        anchor(gold, {.right = 24, .top = 8});
        anchor(host, {.left = 12, .top = 0, .below = name});
        on(Event::touched, this, [this](Event& event) {
            if (press.hear(event, *this) == Press::News::tapped) setSelected(true);
        });
        on(Event::removedFromStage, this, [this] { press.forget(); });
        on(Event::change, this, [this] { setBackground(isSelected() ? chosen : plain); });
    }
    void commitData() override {
        const auto guest = data<Guest>();
        name->setText(guest->name);
        gold->setText(std::to_string(guest->gold));
        host->setVisible(guest->isHost);
        setHeight(guest->isHost ? 58 : 38);
    }

private:
    Ref<Image> plain, chosen;
    Ref<Label> name, gold, host;
    Press press;
};

std::shared_ptr<Collection> twoThousandGuests() {
    const char* names[] = {"Ayşe", "Mehmet", "Çiğdem", "عائشة", "Oğuz", "Zeynep", "İpek", "Can", "Şule"};
    const auto guests = std::make_shared<Collection>();
    for (int i = 0; i < 2000; ++i)
        guests->append(std::make_shared<Guest>(Guest{std::string(names[i % 9]) + " " + std::to_string(i + 1),
                                                     (i * 7919 % 1000 + 1) * 50, i % 5 == 0}));
    return guests;
}

}  // namespace

Ref<Card> guestsCard() {
    const auto card = make<Card>("Two thousand guests");
    const auto list = card->add(make<List>());
    list->resizeTo({Card::innerWidth, 204});
    list->setLayout(VerticalLayout{.gap = 4, .stretchAcross = true});
    list->setRowFactory([] { return make<GuestRow>(); });
    const auto thumb = make<Image>(Texture::ofColor(0x7F93BE));
    thumb->setSmooth(false);
    list->setBar(thumb);
    list->setCollection(twoThousandGuests());
    const auto news = card->add(label("Tap a guest", 15, 0xC9D8F5));
    list->on(Event::change, news.get(), [list, news](Event& event) {
        if (event.target != list.get() || list->selectedIndex() < 0) return;
        const auto index = static_cast<std::size_t>(list->selectedIndex());
        news->setText("Chosen: " + list->collection().at(index).as<Guest>()->name);
    });
    return card;
}
