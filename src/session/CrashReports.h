#pragma once
#include <exception>
#include <functional>
#include <string>

/** An error in words. */
struct ErrorDescription {
    explicit ErrorDescription(const std::exception_ptr& error);
    std::string type, message;
};

/**
 * Where a crash-report service is attached. There is none on the desktop: whoever started the program in a
 * terminal reads the error there.
 */
class CrashReports {
public:
    static void report(const std::exception_ptr& error);
    static inline std::function<void(const std::string& line)> receiver;
};
