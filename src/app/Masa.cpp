#include "app/Masa.h"

#include <cstdio>

#include "engine/Runtime.h"
#include "engine/desktop/DesktopHost.h"
#include "facades/Start.h"
#include "session/FacebookMagnetoOUR.h"
#include "settings/Deployment.h"

namespace {

/** Takes `--name value` pairs; an unknown name is an error, so that a typing mistake shows. */
void read(std::span<char*> arguments, engine::DesktopOptions& desktop) {
    for (std::size_t i = 1; i < arguments.size(); i += 2) {
        const std::string name = arguments[i];
        if (i + 1 == arguments.size()) throw std::runtime_error(name + " needs a value");
        const std::string value = arguments[i + 1];
        if (name == "--config")
            Deployment::readFile(value);  // servers, store pages and links
        else if (name == "--install-directory")
            desktop.installDirectory = value;  // where assets/ and sounds/ lie, if not beside the program
        else if (name == "--platform")
            desktop.platform = value;  // "AND 14" behaves as a phone
        else if (name == "--social-id")
            FacebookMagnetoOUR::pageStartParameters["uid"] = value;
        else if (name == "--social-name")
            FacebookMagnetoOUR::pageStartParameters["firstName"] = value;
        else if (name == "--social-token")
            FacebookMagnetoOUR::pageStartParameters["accessToken"] = value;
        else
            throw std::runtime_error("there is no option " + name +
                                     "; take --config, --install-directory, --platform, --social-id, "
                                     "--social-name or --social-token");
    }
}

}  // namespace

int runMasa(Edition edition, int argumentCount, char** arguments) try {
    engine::DesktopOptions desktop{.title = "Masa", .edition = std::string(nameOf(edition))};
    read({arguments, static_cast<std::size_t>(argumentCount)}, desktop);
    Start::setGameCode(edition);
    if (!Start::isHorizontalNewUI) std::tie(desktop.width, desktop.height) = std::pair(480, 800);

    engine::Runtime program(engine::desktopHost(desktop));
    const Start start;
    return program.run();
} catch (const std::exception& error) {
    std::fprintf(stderr, "masa: %s\n", error.what());
    return 1;
}
