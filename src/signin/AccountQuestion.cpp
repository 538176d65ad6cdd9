#include "signin/AccountQuestion.h"

#include "engine/time/Scheduler.h"
#include "facades/C.h"
#include "protocol/ConnectionSocket.h"
#include "protocol/Packet.h"

using engine::Event;

namespace {
/** In seconds. A server may keep the connection alive without ever answering, and the player must not wait
 * for ever. */
constexpr double longestWait = 45;
}  // namespace

AccountQuestion::AccountQuestion(Question asked, Hearer hearer)
    : question(std::move(asked)),
      hearer(std::move(hearer)),
      connection(std::make_shared<ConnectionSocket>()) {
    connection->specialName = "Account";
    connection->on(Event::connected, this, &AccountQuestion::ask);
    connection->on(ByteAktarmaEvent::BYTEE, this,
                   [this](Event& event) { packetCame(*event.as<ByteAktarmaEvent>().aktarilacakBytelar); });
    constexpr auto silence = CustomEvent::TypeConnectionDisconnectTypeInactivityCheck;
    for (const auto loss : {Event::closed, Event::ioError, Event::securityError, silence})
        connection->on(loss, this, [this] { end(); });
    engine::after(this, longestWait, [this] { end(); });
    connection->connectToHost(C::hostName, C::port);
}

AccountQuestion::~AccountQuestion() {
    connection->off(this);
    connection->closeConnectionDontTryToReconnect();
}

void AccountQuestion::ask() {
    // The server needs the language, because it may send the player a mail with a new password.
    C::updateServerCallForLanguageCode(connection.get());
    Packet request(C::packetCodeEmailAndPassword);
    request.putByte(static_cast<int>(question.topic));
    request.putUTFStringWithShortInformer(question.address);
    if (question.topic == Topic::isPasswordRight) request.putUTFStringWithShortInformer(question.password);
    connection->sendPacketToHost(request);
}

void AccountQuestion::packetCame(engine::ByteBuffer& packet) {
    const int code = packet.readByte();
    packet.readInt();
    if (code != C::packetCodeEmailAndPassword) return;
    std::optional<Answer> answer;
    try {
        answer = read(packet);
    } catch (const engine::EndOfData&) {
        // An incomplete packet is treated as no answer.
    }
    end(answer);
}

std::optional<AccountQuestion::Answer> AccountQuestion::read(engine::ByteBuffer& body) const {
    if (body.readByte() != static_cast<int>(question.topic)) return {};
    if (question.topic == Topic::mailNewPassword) return Answer{question.address, body.readByte()};
    const std::string address = Packet::readUTFStringWithShortInformer(body);
    if (question.topic == Topic::isPasswordRight) return Answer{address, body.readBoolean()};
    if (address != question.address) return {};
    return Answer{address, body.readInt()};
}

void AccountQuestion::end(const std::optional<Answer>& answer) {
    connection->off(this);
    connection->closeConnectionDontTryToReconnect();
    // The callback may destroy this object. So the callback is moved into a local variable before the call.
    if (const Hearer tell = std::exchange(hearer, nullptr)) tell(answer);
}
