#include "social/SocialPages.h"

#include "facades/Start.h"
#include "menu/SidePage.h"
#include "menu/UstPanelMenuS.h"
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
constexpr Size landscapeMargins{50, 25}, pistiMargins{20, 20};
constexpr double landscapeTextSize = 22, pistiTextSize = 16, leading = 5;

struct Head {
    const char *title, *explanation;
    Ref<MButtonIcon> (*newTitle)();
};
/** In the order of the pages. */
constexpr Head heads[] = {{"Friends", "FriendsExp", &UstPanelMenuS::getFriendsButton},
                          {"FriendRqs", "FriendRqsExp", &UstPanelMenuS::getRequestsButton},
                          {"BlockedP", "BlockedPExp", &UstPanelMenuS::getBlockedPlayersButton}};

/** A list of players, kept in step with the notifier that knows them. */
class UstPanelArkadasS : public SidePage, FriendshipChangeObserver, BlockedPlayerChangeObserver {
public:
    UstPanelArkadasS(UstPanelS& panel, SocialPage type);

    void resizeNow() override;

protected:
    void initialize() override;
    void onDispose() override;
    void setTexts() override;

private:
    const Head& head() const { return heads[std::size_t(type)]; }
    void addHead();
    void showRecords();
    bool isListed(const ArkadasData& record) const;
    void refreshRow(const ArkadasRecord& changed);

    // What the notifiers tell. A block's result changes nothing here: a new list follows.
    void friendsRequestsArrived(const ArkadasRecords&) override { showRecords(); }
    void friendStateChange(const ArkadasRecord& changed) override { refreshRow(changed); }
    void blocksArrived(const ArkadasRecords&) override { showRecords(); }
    void blockStatusChange(const std::string&, bool, int) override {}
    void blockStatusChange2(const ArkadasRecord& changed) override { refreshRow(changed); }

    UstPanelS& panel;
    const SocialPage type;
    Ref<List> list;
    /** Instead of an empty list. */
    Ref<ScrollContainer> explanation;
    Ref<Label> explanationText;
    // Pişti only
    Ref<MButtonIcon> back, title;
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
    if (Start::isPisti) addHead();
    list = add(MStaticPlumo::getListWithoutFactory());
    list->setRowFactory([type = type] { return Ref<ListRow>(make<MItemRendererFriendsData>(type)); });
    explanation = add(MStaticPlumo::getScrollContainer());
    explanationText = explanation->content().add(
        Start::isPisti ? MStaticPlumo::getArialLabel(Start::sV(pistiTextSize), engine::black, TextAlign::left,
                                                     Start::sV(leading), true)
                       : MStaticPlumo::getUbuntuLabel(Start::sV(landscapeTextSize), engine::white,
                                                      TextAlign::left, Start::sV(leading), true, true));
    setTexts();
    showRecords();
}

void UstPanelArkadasS::addHead() {
    back = add(UstPanelMenuS::getBackButton());
    back->on(Event::triggered, this, [this] { panel.openMenuPanel(); });
    title = add(head().newTitle());
    title->setDisabled(true);
}

void UstPanelArkadasS::setTexts() {
    if (back) back->setText(Storage::getValue("Back"));
    if (title) title->setText(Storage::getValue(head().title));
    MStaticPlumo::setTextToLabel(explanationText, Storage::getValue(head().explanation));
    list->refreshRows();
}

void UstPanelArkadasS::resizeNow() {
    SidePage::resizeNow();
    double top = 0;
    for (const Ref<MButtonIcon>& row : {back, title}) {
        if (!row) continue;
        row->setNewSize(UstPanelS::panelWidth, UstPanelMenuS::getIconButtonHeight());
        row->setY(top);
        top += row->height();
    }
    for (const Ref<ScrollContainer>& area : {Ref<ScrollContainer>(list), explanation}) {
        area->setY(top);
        area->resizeTo({ownWidth(), ownHeight() - top});
    }
    const Size margins = Start::isPisti ? pistiMargins : landscapeMargins;
    explanationText->moveTo({Start::sV(margins.width), Start::sV(margins.height)});
    explanationText->setWidth(ownWidth() - 2 * Start::sV(margins.width));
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
