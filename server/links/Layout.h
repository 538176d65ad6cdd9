#pragma once
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "server/Edition.h"
#include "server/links/Bytes.h"
#include "server/links/Fields.h"
#include "server/links/Packets.h"

namespace server {

/**
 * The layout of a packet's body, written as a line of text:
 *
 *     i saloon, b count, count*(b seat, u name), [count>2: B team], [Okey: b indicator]
 *
 * - `i saloon` is a value with its type and name. The types are b (int8), B (yes or no), s (int16),
 *   i (int32), d (float64), u (text) and v (one of these types, which an earlier field "type" names).
 * - `b 12` and `u "END"` are constants: the body must contain exactly this value.
 * - `count*(...)` is repeated. The field "count" contains the number of entries.
 * - `cards.own*(...)` is repeated, too. The packet contains one field "cards" for each seat. The number of
 *   entries is in the field for the receiver's own seat. The caller of read() passes this seat as "own".
 * - `untilEND*(...)` is repeated until the first value of an entry is "END". This entry has no other values.
 * - `[condition: ...]` exists only if the condition is true. A condition compares an earlier field or names
 *   an edition. It can also be `more` (the body has more bytes) or `joker` (the field "card" is a joker).
 * - `@name` inserts a record that several packets share.
 */
class Layout {
public:
    /** Values that a layout needs but the packet doesn't contain, such as the receiver's own seat. */
    using Known = std::map<std::string, std::int64_t, std::less<>>;
    /** Chooses the value of a field in an example. A text field contains the digits of the number. */
    using Choice = std::function<std::int64_t(char type)>;

    explicit Layout(std::string_view text);
    ~Layout();
    Layout(Layout&&) noexcept;

    /** Reads a whole body. Throws BadPacket if the body doesn't have this layout. */
    Fields read(std::span<const std::uint8_t> body, Edition edition, const Known& known = {}) const;
    /** Writes a body with this layout. A field gets the known value for its name, if there is one. Otherwise,
     * the value is 1 if other fields depend on it, or else it comes from `choose`. */
    Bytes example(
        Edition edition, const Known& known = {}, const Choice& choose = [](char) { return 1; }) const;

private:
    struct Step;
    struct Parser;
    struct Run;
    static bool decides(const std::vector<Step>& steps, const std::string& field);
    std::vector<Step> steps;
};

enum class Sender { client, server };

/** The layout of this packet, or null if the packet is unknown. */
const Layout* findLayout(Sender sender, int code, std::span<const std::uint8_t> body);

/** True if the body contains a password or a token. The texts in such a packet are never shown. */
bool isSecret(int code, std::span<const std::uint8_t> body);

/** One row of ClientPackets.def or ServerPackets.def. */
struct PacketRow : PacketKind {
    const char* name;
    const char* layout;
};
std::span<const PacketRow> clientPackets();
std::span<const PacketRow> serverPackets();
std::string_view sharedRecord(std::string_view name);

}  // namespace server
