#include "app/Masa.h"

int runMasa(Edition, int, char**) { return 0; }
