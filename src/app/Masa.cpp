#include "app/Masa.h"

#include <cstdio>

#include "facades/Start.h"
#include "settings/Deployment.h"

namespace {

/** `--config FILE` sets servers, store pages and links. */
void readConfiguration(std::span<char*> arguments) {
    for (std::size_t i = 1; i + 1 < arguments.size(); ++i)
        if (std::string_view(arguments[i]) == "--config") Deployment::readFile(arguments[i + 1]);
}

}  // namespace

int runMasa(Edition edition, int argumentCount, char** arguments) try {
    readConfiguration({arguments, static_cast<std::size_t>(argumentCount)});
    Start::setGameCode(edition);
    return 0;
} catch (const std::exception& error) {
    std::fprintf(stderr, "masa: %s\n", error.what());
    return 1;
}
