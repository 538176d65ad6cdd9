#include "social/PacketRequesting.h"

#include "engine/Tools.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/Start.h"
#include "protocol/Packet.h"
#include "social/FriendshipChangeNotifier.h"

namespace {

constexpr double pauseMillis = 2000;

bool isTimeAfter(double& lastRequest) {
    const double now = engine::Tools::getTimeInMillis();
    if (now - lastRequest <= pauseMillis) return false;
    lastRequest = now;
    return true;
}

}  // namespace

bool PacketRequesting::sendPlayerBlockPacket(ArkadasData& record, BlockAction action) {
    if (!isTimeAfter(record.lastBlockRemoveClickTime)) return false;
    Packet request(C::packetCodeBlockPlayer);
    request.putUTFStringWithShortInformer(record.fid1);
    request.putByte(action);
    Start::logicClass->sendPacketToHost(request);
    return true;
}

bool PacketRequesting::sendAnswerToFriendshipRequest(bool accept, ArkadasData& record) {
    if (!isTimeAfter(record.lastFriendshipRequestAnswerTime)) return false;
    Packet answer(C::packetCodeFriendRequestReply);
    answer.putDouble(record.idd);
    answer.putByte(accept);
    Start::logicClass->sendPacketToHost(answer);
    return true;
}

void PacketRequesting::sendFriendshipRequest(const std::string& account) {
    Packet request(C::packetCodeFriendshipRequest);
    request.putUTFStringWithShortInformer(account);
    Start::logicClass->sendPacketToHost(request);
}

bool PacketRequesting::sendFriendRemoval(const std::string& account) {
    const double friendship = FriendshipChangeNotifier::getDBfriendID(account);
    if (friendship == -1) return false;
    Packet request(C::packetCodeFriendRemove);
    request.putDouble(friendship);
    request.putUTFStringWithShortInformer(account);
    Start::logicClass->sendPacketToHost(request);
    return true;
}
