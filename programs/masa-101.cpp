#include "app/Masa.h"

int main(int count, char** arguments) {
    return runMasa(Edition::yuzbir, "Quintaryx 101 Zode", count, arguments);
}
