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
 * How the body of a packet is laid out, as a line of text:
 *
 *     i saloon, b count, count*(b seat, u name), [count>2: B team], [Okey: b indicator]
 *
 * A letter tells the type (b int8, B yes or no, s int16, i int32, d float64, u text, v a value of the type
 * that the field "type" named), a word the name; a number or a quoted text in the place of a name must stand
 * there as it is. `x*…` repeats, `x.y*…` by the one of several `x` that `y` counts from 0, `untilX*(…)`
 * repeats up to and with the entry that begins with X,
 * `[condition: …]` is there only when the condition holds: about an earlier field, about the edition, or
 * `more` (bytes are left). `@name` is a record that several packets share.
 */
class Layout {
public:
    /** Values that no field of the packet tells, such as the receiver's own seat. */
    using Known = std::map<std::string, std::int64_t, std::less<>>;
    /** A value for a field of that type; texts have it in digits. */
    using Choice = std::function<std::int64_t(char type)>;

    explicit Layout(std::string_view text);
    ~Layout();
    Layout(Layout&&) noexcept;

    /** Reads a body to its last byte; throws BadPacket when it is not laid out like this. */
    Fields read(std::span<const std::uint8_t> body, Edition edition, const Known& known = {}) const;
    /** A body that is laid out like this. Fields take the value that is known for their name; what else
     * counts or decides something is 1, and all others are chosen. */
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

/** Null: there is no such packet. */
const Layout* findLayout(Sender sender, int code, std::span<const std::uint8_t> body);

/** The body holds a password or a token, so its texts are never shown. */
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
