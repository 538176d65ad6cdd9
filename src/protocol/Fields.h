#pragma once
#include <cmath>

#include "engine/text/Utf8.h"
#include "protocol/Packet.h"

/** Functions that read names, texts, amounts and lists from packets. `Body` itself can only
 * read simple values. */
namespace fields {

using Body = engine::ByteBuffer;

inline std::string text(Body& body) { return Packet::readUTFStringWithShortInformer(body); }

/** Reads the name of a player, a table or a club. Names from the server may be longer than the names that
 * players can enter in the client. */
inline std::string name(Body& body) {
    constexpr int longestName = 64;
    return engine::oneLine(text(body), longestName);
}

/** Reads a line of text, such as a chat message. The line may be longer than the texts that players can
 * enter in the client, because the server also sends longer texts of its own. */
inline std::string line(Body& body) {
    constexpr int longestLine = 300;
    return engine::oneLine(text(body), longestLine);
}

/** Reads the name of a saloon. The name of a private saloon contains a player's name, and ends with the
 * code that friends need to enter. */
inline std::string title(Body& body) {
    constexpr int longestTitle = 200;
    return engine::oneLine(text(body), longestTitle);
}

/** Reads an amount of gold. The server sends a floating-point number, of which only the
 * whole part is used. */
inline double gold(Body& body) {
    const double amount = std::floor(body.readDouble());
    if (!std::isfinite(amount)) throw engine::EndOfData("gold that is no number");
    return amount;
}

/** Reads `count` entries by calling `read` for each one. A negative count throws an exception. */
template <class Read>
auto list(int count, Read read) {
    if (count < 0) throw engine::EndOfData("a list of " + std::to_string(count));
    std::vector<decltype(read())> entries;
    while (count-- > 0) entries.push_back(read());
    return entries;
}

}  // namespace fields
