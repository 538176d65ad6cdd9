#pragma once
#include "facades/Vocabulary.h"

/** Adds a question to a form of Pişti: a caption and, below it, a drop-down list with the answers. The first
 * answer is chosen. */
Ref<PickerList> addCaptionedPicker(Container& form, const Rectangle& picker, const char* captionKey,
                                   Color color, const std::vector<PickerEntry>& answers);
