#pragma once
#include <exception>
#include <memory>
#include <optional>

#include "engine/tree/Owner.h"
#include "session/StageFit.h"

class ConnectionSocket;

/**
 * Tells the game server of an error, over a short link of its own. The text is written when the link is up,
 * so it shows how things stand then. It holds no secret, and nothing by which somebody could sign in.
 */
class ErrorReports : public engine::Owner {
public:
    struct Report {
        std::exception_ptr error;
        std::string additionalMessage, specialMessage;
    };
    /** The newest takes the place of one that hasn't gone out yet. The limit counts all reports of a run. */
    void file(const Report& report);
    static bool isLimitReached() { return sentErrorTimes >= mostReports; }

    /** The last one, once there is one. */
    static inline std::optional<StageFit> stageFit;
    /** How far the Okey table came with the last tile that was let go. */
    static inline int lastDrawableTileInputUpPosition = 0;
    static inline double starterClassInitializationTimeMillis = 0;

private:
    static constexpr int mostReports = 3;
    static inline int sentErrorTimes = 0;

    void connected();
    std::string text() const;

    Report pending;
    std::shared_ptr<ConnectionSocket> connection;
};
