#pragma once
#include <cmath>

#include "engine/text/Utf8.h"
#include "protocol/Packet.h"

/** What the readers of packets have in common, besides the plain fields that the body reads itself. */
namespace fields {

using Body = engine::ByteBuffer;

inline std::string text(Body& body) { return Packet::readUTFStringWithShortInformer(body); }

/** What a player, a table or a club is called. The longest that our own players can give is shorter. */
inline std::string name(Body& body) {
    constexpr int longestName = 64;
    return engine::oneLine(text(body), longestName);
}

/** What somebody wrote to others. More than any player can write, and room for the server's own lines. */
inline std::string line(Body& body) {
    constexpr int longestLine = 300;
    return engine::oneLine(text(body), longestLine);
}

/** A private saloon's holds a player's name, and ends with the code that lets friends in. */
inline std::string title(Body& body) {
    constexpr int longestTitle = 200;
    return engine::oneLine(text(body), longestTitle);
}

/** Gold travels as a real number, of which the whole part counts. */
inline double gold(Body& body) {
    const double amount = std::floor(body.readDouble());
    if (!std::isfinite(amount)) throw engine::EndOfData("gold that is no number");
    return amount;
}

/** So many entries, each read by `read`. A number that can't be ends the packet before anything has changed.
 */
template <class Read>
auto list(int count, Read read) {
    if (count < 0) throw engine::EndOfData("a list of " + std::to_string(count));
    std::vector<decltype(read())> entries;
    while (count-- > 0) entries.push_back(read());
    return entries;
}

}  // namespace fields
