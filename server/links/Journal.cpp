#include "server/links/Journal.h"

#include <ranges>

namespace server {

namespace {
constexpr std::size_t longestMemory = 200;
constexpr std::size_t mostErrors = 1000;
}  // namespace

void Journal::note(double time, int session, Sender sender, const Frame& frame) {
    entries.push_back({time, session, sender, frame});
    if (entries.size() > longestMemory) entries.pop_front();
}

void Journal::noteError(int session, std::string what) {
    if (errors.size() < mostErrors)
        errors.push_back("link " + std::to_string(session) + ": " + std::move(what));
}

std::string Journal::described() const {
    std::string text;
    for (const auto& entry : entries) text += describe(entry) + "\n";
    return text;
}

std::string Journal::describe(const Entry& entry) const {
    const auto& frame = entry.frame;
    auto text = std::to_string(static_cast<long long>(entry.time) % 10'000'000) + " link " +
                std::to_string(entry.session) + (entry.sender == Sender::client ? " > " : " < ") +
                std::to_string(frame.code) + " #" + std::to_string(frame.index) + " ack " +
                std::to_string(frame.acknowledged) + "  ";
    if (entry.sender == Sender::client && isSecret(frame.code, frame.body)) return text + "(secret)";
    try {
        // The layout of some packets depends on the receiver's table, which isn't known here. These packets
        // are shown as hexadecimal digits.
        if (const auto* layout = findLayout(entry.sender, frame.code, frame.body)) {
            return text + layout->read(frame.body, edition).described();
        }
    } catch (const BadPacket&) {
    }
    return text + toHex(frame.body);
}

const Frame* Journal::latestSent(int session, int code) const {
    for (const auto& entry : entries | std::views::reverse) {
        if (entry.session == session && entry.sender == Sender::server && entry.frame.code == code) {
            return &entry.frame;
        }
    }
    return nullptr;
}

}  // namespace server
