#include "social/FriendshipChangeNotifier.h"

#include "assets/Assets.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "model/OfOneAccount.h"
#include "model/OurPlayer.h"
#include "social/ArkadasListesi.h"
#include "topbar/UstBilgiEkraniS.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonIcon.h"
#include "ui/screens/PanelSlots.h"

namespace {
// Design units
constexpr Size landscapeShortcut{70, 70}, pistiShortcut{41, 40};

const OfOneAccount friends([] { FriendshipChangeNotifier::friendsRequestsArrived({}); });
}  // namespace

void FriendshipChangeNotifier::friendsRequestsArrived(const ArkadasRecords& friends) {
    dataArray = friends;
    observers.tell(&FriendshipChangeObserver::friendsRequestsArrived, dataArray);
    if (std::ranges::any_of(dataArray, [](const auto& each) { return each->doWeNeedToReply(); }))
        showShortcutButton();
    else
        makeShortcutButtonRemoved();
}

void FriendshipChangeNotifier::showShortcutButton() {
    const auto topBar = screens().panels().get<UstBilgiEkraniS>();
    if (shortcutButton || !topBar) return;
    const Size size = Start::isPisti ? pistiShortcut : landscapeShortcut;
    const auto& picture = Start::isPisti ? Assets::addressbook01 : Assets::Button_FriendRequest_Up;
    shortcutButton = MStaticPlumo::getIconButtonSquare(size.width, size.height, make<Image>(getTex(picture)));
    shortcutButton->setSeparatorColor(MButtonIcon::Separator::white);
    shortcutButton->relatedObject = shortcutButton;
    topBar->addShortcutSymbol(shortcutButton);
    if (!Start::isPisti)
        shortcutButton->setHighlightedBackground(make<Image>(getTex(Assets::Button_FriendRequest_Down)));
}

void FriendshipChangeNotifier::makeShortcutButtonRemoved() {
    if (!shortcutButton) return;
    screens().panels().tell(&UstBilgiEkraniS::removeShortcutSymbol, shortcutButton);
    std::exchange(shortcutButton, nullptr)->dispose();
}

void FriendshipChangeNotifier::friendStateChange(const std::string& account, bool isOnline) {
    const auto changed = dataArray.find(account);
    if (!changed) return;
    changed->isOnline = isOnline;
    observers.tell(&FriendshipChangeObserver::friendStateChange, changed);
}

void FriendshipChangeNotifier::friendNamePictureReceive(const std::string& account, const std::string& name,
                                                        int picture, int pictureIndex,
                                                        const std::string& socialId) {
    const auto changed = dataArray.find(account);
    if (!changed) return;
    changed->receiveDetails(name, picture, pictureIndex, socialId);
    observers.tell(&FriendshipChangeObserver::friendStateChange, changed);
}

int FriendshipChangeNotifier::getFriendStateWithFID(const std::string& account) {
    const auto known = dataArray.find(account);
    if (!known) return ArkadasListesi::dbFriendDeleted;
    const bool haveWeAsked =
        known->fstate == ArkadasListesi::dbFriendWaiting && known->fid1 == OurPlayer::us.facebookID;
    return haveWeAsked ? ArkadasListesi::dbFriendClientSideNotReceivedReplyYet : known->fstate;
}

double FriendshipChangeNotifier::getDBfriendID(const std::string& account) {
    for (const auto& each : dataArray)
        if (each->fstate == ArkadasListesi::dbFriendAccepted && each->getTargetFID() == account)
            return each->idd;
    return -1;
}
