#include "app/Masa.h"

int main(int count, char** arguments) { return runMasa(Edition::okey, "Velmoro Okey", count, arguments); }
