#pragma once
#include "ui/screens/Panel.h"

/** The panel that lies above all others, or nothing. */
Ref<Panel> frontPanelIn(const Container& screens);

/** On a desktop a panel's field has the cursor without a tap, unless something else is being written. */
void giveCursorTo(const Ref<Node>& panel);
