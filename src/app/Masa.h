#pragma once
#include "facades/Edition.h"

/** Runs the client of one edition in a window with this title until the player closes it. Returns the
 * program's exit code. */
int runMasa(Edition edition, const char* title, int argumentCount, char** arguments);
