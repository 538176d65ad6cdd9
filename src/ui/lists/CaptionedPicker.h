#pragma once
#include "facades/Vocabulary.h"

/** One question of Pişti's forms: a caption, and below it a picker with the answers. It starts at the first.
 */
Ref<PickerList> addCaptionedPicker(Container& form, const Rectangle& picker, const char* captionKey,
                                   Color color, const std::vector<PickerEntry>& answers);
