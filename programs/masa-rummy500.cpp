#include "app/Masa.h"

int main(int count, char** arguments) {
    return runMasa(Edition::rummy, "Marrowfen Rummy 500", count, arguments);
}
