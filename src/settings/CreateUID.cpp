#include "settings/CreateUID.h"

#include <openssl/evp.h>

#include "engine/Runtime.h"

std::string CreateUID::createUIDNow(int length) {
    if (length <= 0) return {};
    const auto bytes = engine::randomBytes(static_cast<std::size_t>(length));
    std::string text(4 * ((bytes.size() + 2) / 3) + 1, '\0');
    EVP_EncodeBlock(reinterpret_cast<unsigned char*>(text.data()), bytes.data(), length);
    text.resize(bytes.size());
    for (char& each : text)
        if (each == '/' || each == '+') each = getRandomChar();
    return text;
}

char CreateUID::getRandomChar() {
    return ALLOWED_CHARS[static_cast<int>(engine::runtime().random() * NUM_ALLOWED_CHARS)];
}
