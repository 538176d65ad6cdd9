#include "table/pisti/MasaMidTurnPanel.h"

#include "texts/Storage.h"

namespace {
constexpr Size noticeSize{180, 50};
}

void MasaMidTurnPanel::initialize() {
    resizeTo(noticeSize);
    PaperNote::initialize();
    text = addText();
    writeText();
}

void MasaMidTurnPanel::writeText() {
    text->setText(Storage::getValue("NewTurn") + "...");
    text->setY(std::round((height() - text->height()) / 2));
}
