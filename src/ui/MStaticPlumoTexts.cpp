// The functions of MStaticPlumo that create labels and set their texts.
#include "ui/MStaticPlumo.h"

namespace {
Ref<Label> labelIn(const char* family, TextStyle style) {
    style.family = family;
    return make<Label>("", std::move(style));
}
}  // namespace

Ref<Label> MStaticPlumo::getUbuntuLabel(TextStyle style) {
    const auto label = labelIn("Ubuntu", std::move(style));
    // The label has normal letters at first. This call also allows setTextToLabel() to show Arabic texts in
    // bold letters in this label.
    label->setInBlockLetters(false);
    return label;
}

Ref<Label> MStaticPlumo::getShadowedLabel(TextStyle style) {
    const auto label = getUbuntuLabel(std::move(style));
    label->setShadow(engine::DropShadow{});
    return label;
}

Ref<Label> MStaticPlumo::getTimesLabel(TextStyle style) { return labelIn("Times", std::move(style)); }
Ref<Label> MStaticPlumo::getArialLabel(TextStyle style) { return labelIn("Arial", std::move(style)); }

void MStaticPlumo::setTextToLabel(const Ref<Label>& label, const std::string& text) {
    if (!label) return;
    label->setText(text);
    if (label->isSwitching()) label->setInBlockLetters(Tools::doesContainArabicLetter(text));
}

void MStaticPlumo::shrinkTextToFit(const Ref<Label>& label, double usualSize, double smallestSize) {
    const double width = label->width(), around = label->paddings().across() + 2 * label->style().gutter();
    const double middle = label->y() + label->height() / 2;
    label->setTextSize(usualSize);
    label->measureAgain();
    const double share = (width - around) / (label->width() - around);
    if (share < 1) label->setTextSize(std::max(smallestSize, std::floor(usualSize * share)));
    label->setWidth(width);
    label->setY(middle - label->height() / 2);
}
