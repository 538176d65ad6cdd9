#include "server/players/Password.h"

#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/rand.h>

#include <sstream>
#include <utility>

namespace server {

namespace {
constexpr int usualRounds = 600'000;
constexpr std::size_t saltSize = 16;
constexpr std::size_t hashSize = 32;
}  // namespace

Bytes Password::hashed(std::string_view password) const {
    Bytes result(hashSize);
    if (PKCS5_PBKDF2_HMAC(password.data(), static_cast<int>(password.size()), salt.data(),
                          static_cast<int>(salt.size()), rounds, EVP_sha256(),
                          static_cast<int>(result.size()), result.data()) != 1) {
        throw std::runtime_error("cannot hash a password");
    }
    return result;
}

void Password::set(std::string_view password) {
    rounds = usualRounds;
    salt.resize(saltSize);
    if (RAND_bytes(salt.data(), static_cast<int>(salt.size())) != 1)
        throw std::runtime_error("no random bytes");
    hash = hashed(password);
    offered.clear();
}

void Password::offer(std::string_view password) {
    if (!isSet()) return set(password);
    offered = hashed(password);
}

bool Password::accepts(std::string_view password) {
    if (!isSet()) return false;
    const auto asked = hashed(password);
    const auto is = [&asked](const Bytes& known) {
        return known.size() == asked.size() && CRYPTO_memcmp(asked.data(), known.data(), asked.size()) == 0;
    };
    if (is(offered)) hash = std::exchange(offered, {});
    return is(hash);
}

std::string Password::stored() const {
    return isSet() ? std::to_string(rounds) + " " + toHex(salt) + " " + toHex(hash) + " " + toHex(offered)
                   : "";
}

void Password::restore(const std::string& text) {
    std::istringstream parts{text};
    std::string saltDigits, hashDigits, offeredDigits;
    if (!(parts >> rounds >> saltDigits >> hashDigits) || rounds < 1) return;
    salt = fromHex(saltDigits);
    hash = fromHex(hashDigits);
    if (parts >> offeredDigits) offered = fromHex(offeredDigits);
}

}  // namespace server
