#pragma once
#include "facades/Edition.h"

/** Runs the client of one edition, in a window of that title, until the player leaves; gives the program's
 * exit code. */
int runMasa(Edition edition, const char* title, int argumentCount, char** arguments);
