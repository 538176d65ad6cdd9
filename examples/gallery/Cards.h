#pragma once
#include "engine/Engine.h"

/** A panel of the gallery with a title. Its content is added below the title. */
class Card : public engine::Group {
public:
    static constexpr engine::Size size{400, 304};
    static constexpr double innerWidth = 364;

    explicit Card(const std::string& title);
};

/** These functions make the cards. Each one is defined in a source file of its own. */
engine::Ref<Card> buttonsCard();
engine::Ref<Card> textsCard();
engine::Ref<Card> guestsCard();
engine::Ref<Card> layoutsCard();
engine::Ref<Card> picturesCard();
engine::Ref<Card> fieldsCard();

/** These functions make the parts that several cards use. */
engine::TextStyle text(double size, engine::Color color = engine::white);
engine::Ref<engine::Label> label(const std::string& content, double size,
                                 engine::Color color = engine::white);
engine::Ref<engine::Slider> slider();
engine::Ref<engine::Group> line(double gap, engine::Align along = engine::Align::start);
