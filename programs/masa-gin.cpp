#include "app/Masa.h"

int main(int count, char** arguments) {
    return runMasa(Edition::gin, "Dravenhall Gin Rummy", count, arguments);
}
