#include "examples/gallery/Gallery.h"

#include "examples/gallery/Cards.h"
#include "examples/gallery/Skins.h"

using namespace engine;

void Gallery::initialize() {
    cloth = add(skins::felt());
    cards = add(make<ScrollContainer>());
    cards->content().setLayout(
        FlowLayout{.gapAcross = 20, .gapDown = 36, .paddings = {16, 38, 16, 38}, .along = Align::middle});
    for (const auto& card :
         {buttonsCard(), textsCard(), guestsCard(), layoutsCard(), picturesCard(), fieldsCard()})
        cards->content().add(card);

    stage()->on(Event::resize, this, &Gallery::takeStageSize);
    takeStageSize();
}

void Gallery::takeStageSize() { resizeTo({stage()->width(), stage()->height()}); }

void Gallery::draw() {
    cloth->resizeTo(own);
    cards->resizeTo(own);
}
