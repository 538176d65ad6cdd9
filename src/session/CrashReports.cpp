#include "session/CrashReports.h"

#include <cxxabi.h>

#include <iostream>

ErrorDescription::ErrorDescription(const std::exception_ptr& error) : type("unknown") {
    if (!error) return;
    try {
        std::rethrow_exception(error);
    } catch (const std::exception& known) {
        const std::unique_ptr<char, decltype(&std::free)> name(
            abi::__cxa_demangle(typeid(known).name(), nullptr, nullptr, nullptr), std::free);
        type = name ? name.get() : typeid(known).name();
        message = known.what();
    } catch (...) {
    }
}

void CrashReports::report(const std::exception_ptr& error) {
    const ErrorDescription it(error);
    const std::string line = it.type + ": " + it.message;
    if (receiver) return receiver(line);
    std::cerr << "masa: " << line << '\n';
}
