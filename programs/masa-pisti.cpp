#include "app/Masa.h"

int main(int count, char** arguments) { return runMasa(Edition::pisti, "Pişti", count, arguments); }
