#include "ui/lists/CaptionedPicker.h"

#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"

namespace {
constexpr double captionSize = 14, captionRise = 23;  // design units
}

Ref<PickerList> addCaptionedPicker(Container& form, const Rectangle& place, const char* captionKey,
                                   Color color, const std::vector<PickerEntry>& answers) {
    const auto caption =
        form.add(MStaticPlumo::getTimesLabel({.size = captionSize, .color = color, .isBold = true}));
    caption->setText(Storage::getValue(captionKey) + ":");
    caption->moveTo({place.x, place.y - captionRise});

    const auto picker = form.add(MStaticPlumo::getPickerList(place.width, place.height));
    for (const PickerEntry& answer : answers) picker->append(answer.text, answer.data);
    picker->setSelectedIndex(0);
    picker->moveTo(place.corner());
    return picker;
}
