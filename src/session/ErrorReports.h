#pragma once
#include <exception>
#include <memory>
#include <optional>

#include "engine/tree/Owner.h"
#include "session/StageFit.h"

class ConnectionSocket;

/**
 * Reports an error to the game server over a short connection of its own. The text is written after the
 * connection has been opened, so it describes the state at that moment. It contains no password and nothing
 * else with which somebody could sign in.
 */
class ErrorReports : public engine::Owner {
public:
    struct Report {
        std::exception_ptr error;
        std::string additionalMessage, specialMessage;
    };
    /** Sends a report. It replaces an earlier report that hasn't been sent yet. At most `mostReports` reports
     * are made while the program runs. */
    void file(const Report& report);
    static bool isLimitReached() { return sentErrorTimes >= mostReports; }

    /** How the design area fits the screen at the moment; no value before the first calculation. */
    static inline std::optional<StageFit> stageFit;
    /** The last step that was reached when the player released a tile. table/tiles/ReleaseSteps.h lists the
     * steps. */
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
