#pragma once
#include <string>

/** Makes random identifiers of letters and digits. */
class CreateUID {
public:
    static constexpr const char* ALLOWED_CHARS =
        "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";
    static constexpr int NUM_ALLOWED_CHARS = 62;

    static std::string createUIDNow(int length = 16);
    static char getRandomChar();
};
