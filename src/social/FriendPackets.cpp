// Reads the server's packets about friends, blocked players and private chats.
#include "clubs/ClubFields.h"
#include "clubs/ClubReaders.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "protocol/Fields.h"
#include "social/ArkadasListesi.h"
#include "social/BlockedPlayerChangeNotifier.h"
#include "social/FriendshipChangeNotifier.h"
#include "social/SocialReaders.h"
#include "social/chat/PrivateChatManager.h"
#include "texts/Storage.h"

namespace {

ArkadasRecord readFriend(LogicClass::Body& body) {
    const double number = body.readDouble();
    const std::string whoAsked = fields::text(body), whoWasAsked = fields::text(body);
    const int state = body.readByte();
    return std::make_shared<ArkadasData>(number, whoAsked, whoWasAsked, state, body.readBoolean());
}

ArkadasRecord readBlock(LogicClass::Body& body) {
    const double number = body.readDouble();
    const std::string account = fields::text(body);
    return std::make_shared<ArkadasData>(number, account, account, ArkadasListesi::dbFriendAccepted, false);
}

template <class Read>
ArkadasRecords readRecords(LogicClass::Body& body, Read read) {
    const auto records = fields::list(body.readShort(), [&] { return read(body); });
    return {records.begin(), records.end()};
}

}  // namespace

void packetID_51_Geldi(LogicClass&, LogicClass::Body& body) {
    FriendshipChangeNotifier::friendsRequestsArrived(readRecords(body, readFriend));
}

void packetID_55_Geldi(LogicClass&, LogicClass::Body& body) {
    BlockedPlayerChangeNotifier::blocksArrived(readRecords(body, readBlock));
}

void packetID_52_Geldi(LogicClass&, LogicClass::Body& body) {
    const std::string account = fields::text(body);
    FriendshipChangeNotifier::friendStateChange(account, body.readBoolean());
}

void packetID_54_Geldi(LogicClass&, LogicClass::Body& body) {
    const std::string account = fields::text(body);
    const bool isBlocked = body.readBoolean();
    BlockedPlayerChangeNotifier::blockStatusChange(account, isBlocked, body.readByte());
}

void packetID_53_Geldi(LogicClass& session, LogicClass::Body& body) {
    const auto warn = [](const char* key) {
        screens().uyariMesajiEkraninaYazVeOneGetir(Storage::getValue(key));
    };
    switch (const int result = body.readByte()) {
        case ArkadasListesi::friendErrorRequestReplyFailed:
            return warn(body.readBoolean() ? "Err01" : "Err02");
        case ArkadasListesi::friendErrorRequestReplyFailedSenderMaxFriend:
            return warn("Err03");
        case ArkadasListesi::friendErrorRequestReplyFailedTargetMaxFriend:
            return warn("Err04");
        default: {
            const std::string account = fields::text(body);
            session.privateChatManager->friendErrorArrived(result, account);
        }
    }
}

void packetID_48_Geldi(LogicClass& session, LogicClass::Body& body) {
    const std::string sender = fields::text(body), receiver = fields::text(body);
    const std::string text = fields::line(body);
    const int code = body.readByte();
    session.privateChatManager->mesajGeldi(sender, receiver, text, code);
}

void packetID_49_Geldi(LogicClass& session, LogicClass::Body& body) {
    const std::string account = fields::text(body), name = fields::name(body);
    const bool isVerified = body.readBoolean();
    const int picture = body.readInt(), pictureIndex = body.readInt();
    const std::string socialId = fields::text(body);

    session.privateChatManager->playerInfoArrived(account, name, isVerified, picture, pictureIndex, socialId);
    FriendshipChangeNotifier::friendNamePictureReceive(account, name, picture, pictureIndex, socialId);
    // Blocked players are shown with a built-in picture instead of their own.
    BlockedPlayerChangeNotifier::blockStatusChange2(account, name, 0, 1, socialId);

    Player details;
    details.facebookID = account;
    details.facebookName = name;
    fields::confirmAccount(details, isVerified);
    details.prefersPicture = picture;
    details.pictureIndex = pictureIndex;
    details.userFacebookID = socialId;
    clubPersonIntroduced(details);
}
