#include "lobby/howtoplay/TutorialPanelS.h"

#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/screens/PistiSurfaces.h"

namespace {

// Design units
constexpr double panelWidth = 300, topBarHeight = 40, side = 20;
constexpr double gap = 14, textSize = 14, leading = 7, closeSide = 40, closeRise = 20;
constexpr Size bannerSize{1024, 500};

struct Section {
    const char* text;
    /** The picture above the text, or null. */
    const engine::TextureRef* picture;
    double width;
    Size proportions;
};
const Section sections[] = {
    {"Tuto01", nullptr, 0, {}},
    {"Tuto02", &Assets::tutorial01, 240, {730, 242}},
    {"Tuto03", &Assets::tutorial02, 120, {365, 242}},
    {"Tuto04", &Assets::tutorial03, 120, {470, 205}},
    {"Tuto05", &Assets::tutorial04, 140, {565, 205}},
};

}  // namespace

void TutorialPanelS::initialize() {
    resizeTo({panelWidth, stage()->height() - 2 * topBarHeight});
    const auto ground = add(makePaper());
    ground->resizeTo({width(), height()});
    scrollContainer = add(MStaticPlumo::getScrollContainer());
    scrollContainer->setBarVisible(false);
    scrollContainer->setElastic(false);
    scrollContainer->resizeTo({width(), height()});
    addContent();
    addBorders();
    const auto closeButton = add(make<MButtonClose>(closeSide, closeSide));
    closeButton->setPictures(Assets::close04, Assets::close05);
    closeButton->moveTo({panelWidth - closeSide + 5, -closeRise});
    closeButton->setName("close");
    closeButton->on(Event::triggered, this, &TutorialPanelS::ekraniKapat);
    MStaticPlumo::dimScreenBehind(*this);
    Panel::initialize();
}

void TutorialPanelS::addBorders() {
    const double thickness = 1;
    for (const double left : {0.0, width() - thickness}) {
        const auto line = add(MStaticPlumo::getFlatImage(Assets::ubea));
        line->resizeTo({thickness, height()});
        line->setX(left);
    }
}

void TutorialPanelS::addContent() {
    auto& content = scrollContainer->content();
    content.setLayout(VerticalLayout{.gap = gap, .across = engine::Align::middle});
    addPicture(content, Assets::banner,
               {0, 0, panelWidth, panelWidth * bannerSize.height / bannerSize.width});
    for (const Section& section : sections) {
        if (section.picture)
            addPicture(content, *section.picture,
                       {0, 0, section.width,
                        section.width * section.proportions.height / section.proportions.width});
        addText(section.text);
    }
}

void TutorialPanelS::addText(const char* key) {
    const auto label = scrollContainer->content().add(MStaticPlumo::getArialLabel(
        {.size = textSize, .color = engine::black, .leading = leading, .wordWrap = true}));
    label->setWidth(panelWidth - 2 * side);
    MStaticPlumo::setTextToLabel(label, Storage::getValue(key));
}

void TutorialPanelS::resizeNow(double stageWidth, double) {
    MStaticPlumo::dimScreenBehind(*this);
    moveTo({std::round((stageWidth - width()) / 2), topBarHeight});
}

void TutorialPanelS::ekraniKapat() { screens().removeTutorialPanel(); }
