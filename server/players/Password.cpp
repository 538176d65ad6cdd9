#include "server/players/Password.h"

#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/rand.h>

#include <sstream>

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
}

bool Password::matches(std::string_view password) const {
    return isSet() && CRYPTO_memcmp(hashed(password).data(), hash.data(), hash.size()) == 0;
}

std::string Password::stored() const {
    return isSet() ? std::to_string(rounds) + " " + toHex(salt) + " " + toHex(hash) : "";
}

void Password::restore(const std::string& text) {
    std::istringstream parts{text};
    std::string saltDigits, hashDigits;
    if (!(parts >> rounds >> saltDigits >> hashDigits) || rounds < 1) return;
    salt = fromHex(saltDigits);
    hash = fromHex(hashDigits);
}

}  // namespace server
