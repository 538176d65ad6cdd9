#include "social/SocialPages.h"

#include "facades/Start.h"
#include "menu/PistiMenu.h"
#include "menu/PistiPageHead.h"
#include "menu/SidePage.h"
#include "menu/UstPanelS.h"
#include "social/ArkadasListesi.h"
#include "social/BlockedPlayerChangeNotifier.h"
#include "social/FriendshipChangeNotifier.h"
#include "social/MItemRendererFriendsData.h"
#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonIcon.h"

namespace {

// Design units
constexpr double barWidth = 6;
constexpr Size landscapeMargins{50, 25}, pistiMargins{20, 20};
constexpr double landscapeTextSize = 22, pistiTextSize = 16, leading = 5;

struct Kind {
    const char *title, *explanation;
    Ref<MButtonIcon> (*newTitle)();
};
/** In the order of the enum SocialPage. */
constexpr Kind kinds[] = {{"Friends", "FriendsExp", &PistiMenu::getFriendsButton},
                          {"FriendRqs", "FriendRqsExp", &PistiMenu::getRequestsButton},
                          {"BlockedP", "BlockedPExp", &PistiMenu::getBlockedPlayersButton}};

/** A social page with a list of players. The page is updated when a notifier reports a change. */
class UstPanelArkadasS : public SidePage, FriendshipChangeObserver, BlockedPlayerChangeObserver {
public:
    UstPanelArkadasS(UstPanelS& panel, SocialPage type);

    void resizeNow() override;

protected:
    void initialize() override;
    void onDispose() override;
    void setTexts() override;

private:
    const Kind& kind() const { return kinds[std::size_t(type)]; }
    void showRecords();
    bool isListed(const ArkadasData& record) const;
    void refreshRow(const ArkadasRecord& changed);

    // The notifiers call the following functions. `blockStatusChange()` does nothing, because the server
    // sends a new list after each successful change.
    void friendsRequestsArrived(const ArkadasRecords&) override { showRecords(); }
    void friendStateChange(const ArkadasRecord& changed) override { refreshRow(changed); }
    void blocksArrived(const ArkadasRecords&) override { showRecords(); }
    void blockStatusChange(const std::string&, bool, int) override {}
    void blockStatusChange2(const ArkadasRecord& changed) override { refreshRow(changed); }

    UstPanelS& panel;
    const SocialPage type;
    Ref<List> list;
    /** The text that is shown instead of an empty list. */
    Ref<ScrollContainer> explanation;
    Ref<Label> explanationText;
    /** Exists in Pişti only. */
    Ref<PistiPageHead> head;
};

}  // namespace

Ref<SidePage> newSocialPage(UstPanelS& panel, SocialPage type) { return make<UstPanelArkadasS>(panel, type); }

UstPanelArkadasS::UstPanelArkadasS(UstPanelS& panel, SocialPage type) : panel(panel), type(type) {
    if (type == SocialPage::blockedPlayers)
        BlockedPlayerChangeNotifier::addObserver(this);
    else
        FriendshipChangeNotifier::addObserver(this);
}

void UstPanelArkadasS::onDispose() {
    FriendshipChangeNotifier::removeObserver(this);
    BlockedPlayerChangeNotifier::removeObserver(this);
    SidePage::onDispose();
}

void UstPanelArkadasS::initialize() {
    if (Start::isPisti) head = add(make<PistiPageHead>(panel, kind().newTitle(), kind().title));
    list = add(MStaticPlumo::getListWithoutFactory());
    if (!Start::isPisti) list->setBarThickness(barWidth);
    list->setRowFactory([type = type] { return Ref<ListRow>(make<MItemRendererFriendsData>(type)); });
    explanation = add(MStaticPlumo::getScrollContainer());
    explanationText = explanation->content().add(
        Start::isPisti
            ? MStaticPlumo::getArialLabel(
                  {.size = pistiTextSize, .color = engine::black, .leading = leading, .wordWrap = true})
            : MStaticPlumo::getShadowedLabel(
                  {.size = landscapeTextSize, .leading = leading, .wordWrap = true}));
    setTexts();
    showRecords();
}

void UstPanelArkadasS::setTexts() {
    if (head) head->setTexts();
    MStaticPlumo::setTextToLabel(explanationText, Storage::getValue(kind().explanation));
    list->refreshRows();
}

void UstPanelArkadasS::resizeNow() {
    SidePage::resizeNow();
    const double top = head ? head->height() : 0;
    for (const Ref<ScrollContainer>& area : {Ref<ScrollContainer>(list), explanation}) {
        area->setY(top);
        area->resizeTo({ownWidth(), ownHeight() - top});
    }
    const Size margins = Start::isPisti ? pistiMargins : landscapeMargins;
    explanationText->moveTo({margins.width, margins.height});
    explanationText->setWidth(ownWidth() - 2 * margins.width);
}

void UstPanelArkadasS::showRecords() {
    if (!list) return;
    Collection& shown = list->collection();
    shown.removeAll();
    const auto& records = type == SocialPage::blockedPlayers ? BlockedPlayerChangeNotifier::dataArray
                                                             : FriendshipChangeNotifier::dataArray;
    for (const ArkadasRecord& record : records)
        if (isListed(*record)) shown.append(record);
    explanation->setVisible(shown.length() == 0);
}

bool UstPanelArkadasS::isListed(const ArkadasData& record) const {
    if (type == SocialPage::friends) return record.fstate == ArkadasListesi::dbFriendAccepted;
    return type == SocialPage::blockedPlayers || record.doWeNeedToReply();
}

void UstPanelArkadasS::refreshRow(const ArkadasRecord& changed) {
    if (!list) return;
    const int place = list->collection().indexOf(changed);
    if (place >= 0) list->collection().updateAt(std::size_t(place));
}
