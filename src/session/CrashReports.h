#pragma once
#include <exception>
#include <functional>
#include <string>

/** The type and the message of an exception as text. */
struct ErrorDescription {
    explicit ErrorDescription(const std::exception_ptr& error);
    std::string type, message;
};

/**
 * Passes errors to the function `receiver`, which a crash-report service can set. While `receiver` is empty,
 * errors are written to the terminal.
 */
class CrashReports {
public:
    static void report(const std::exception_ptr& error);
    static inline std::function<void(const std::string& line)> receiver;
};
