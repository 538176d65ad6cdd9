#include "ui/MTextArea.h"

#include "facades/Start.h"
#include "ui/Emoji.h"
#include "ui/MStaticPlumo.h"
#include "ui/Sentence.h"

namespace {
constexpr double scrollBarRoom = 20;
constexpr double topGap = 5, barWidth = 6;
constexpr double emojiRowHeight = 70, emojiSize = 60, emojiGap = 5, emojiTextTop = 10;
/** In seconds. The chat scrolls to a new line after this delay, because the height of the line must be
 * calculated first. */
constexpr double scrollDelay = 0.1;
}  // namespace

void MTextArea::initialize() {
    container = add(make<ScrollContainer>());
    container->setBar(MStaticPlumo::verticalScrollBarFactoryGrey());
    container->content().setLayout(VerticalLayout{.paddings = {.top = topGap}});
    container->setAlwaysScrollable(true);
    container->setElastic(false);
    if (Start::isPisti) container->setBackground(MStaticPlumo::getGreyWhiteScale9Image());
    container->resizeTo({width(), height()});
}

void MTextArea::resizeNow(double width, double height) {
    resizeTo({width, height});
    if (!container) return;
    container->resizeTo({width, height});
    if (Start::isHorizontalNewUI) container->setBarThickness(barWidth);
    for (const Line& line : lines) setLabelWidth(*line.node);
}

void MTextArea::setLabelWidth(Node& line) const {
    line.setWidth(std::max(0.0, container->width() - scrollBarRoom));
}

Ref<Label> MTextArea::makeLabel() const {
    if (Start::isHorizontalNewUI)
        return MStaticPlumo::getUbuntuLabel({.size = 25, .leading = 5, .wordWrap = true, .isMarkup = true});
    const auto label =
        MStaticPlumo::getTimesLabel({.size = 14, .color = engine::black, .wordWrap = true, .isMarkup = true});
    label->setPaddings({.left = 5, .right = 5});
    return label;
}

void MTextArea::append(const Line& line) {
    lines.push_back(line);
    setLabelWidth(*line.node);
    container->content().add(line.node);
    scrollToEnd();
}

void MTextArea::addText(const std::string& text) {
    if (!container) return;
    makeRoom();
    Ref<Label> label;
    if (labelsPool.empty()) {
        label = makeLabel();
    } else {
        label = labelsPool.front();
        labelsPool.erase(labelsPool.begin());
    }
    MStaticPlumo::setTextToLabel(label, fromLeftToRight(text));
    if (Start::isHorizontalNewUI) label->setShadow(engine::DropShadow{});
    append({text, noEmoji, label});
}

void MTextArea::addEmoji(const std::string& text, int emojiCode) {
    if (!container) return;
    makeRoom();
    const auto row = make<Group>();
    row->setLayout(HorizontalLayout{.gap = emojiGap, .paddings = {.top = emojiGap}});
    row->setHeight(emojiRowHeight);
    const auto label = row->add(makeLabel());
    Paddings free = label->paddings();
    free.top = emojiTextTop;
    label->setPaddings(free);
    MStaticPlumo::setTextToLabel(label, fromLeftToRight(text));
    row->add(make<Emoji>(emojiCode - Emoji::startIndex, emojiSize));
    append({text, emojiCode, row});
}

void MTextArea::makeRoom() {
    if (lines.size() >= maximumLineAmount) dropOldest();
}

void MTextArea::dropOldest() {
    const Ref<Node> line = lines.front().node;
    lines.erase(lines.begin());
    if (const auto label = line.as<Label>()) {
        container->content().remove(line);
        labelsPool.push_back(label);
    } else {
        line->dispose();
    }
}

std::vector<std::string> MTextArea::getTextsInArray() const {
    std::vector<std::string> texts;
    for (const Line& line : lines)
        if (line.emojiCode == noEmoji) texts.push_back(line.text);
    return texts;
}

double MTextArea::heightOfLines() const {
    if (lines.empty()) return 0;
    double height = 2 * topGap;
    for (const Line& line : lines) height += line.node->height();
    return height;
}

void MTextArea::scrollToEnd() {
    if (lines.empty()) return;
    after(this, scrollDelay, [this] {
        if (container) container->setScrollPosition(container->greatestScrollPosition());
    });
}

void MTextArea::clearText() {
    while (!lines.empty()) dropOldest();
    if (container) container->setScrollPosition(0);
}

void MTextArea::onDispose() {
    for (const auto& label : labelsPool) label->dispose();
    Control::onDispose();
}
