#pragma once
#include "ui/screens/Panel.h"

/** Returns the visible panel that is drawn in front of all other panels, or null. */
Ref<Panel> frontPanelIn(const Container& screens);

/** On a desktop, puts the cursor into the first input of a panel, so that the player needn't tap it. If
 * another input has the cursor, nothing changes. */
void giveCursorTo(const Ref<Node>& panel);
