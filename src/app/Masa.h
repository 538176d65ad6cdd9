#pragma once
#include "facades/Edition.h"

/** Runs the client of one edition until the player leaves; gives the program's exit code. */
int runMasa(Edition edition, int argumentCount, char** arguments);
