// The lobby: where players are between saloons. Start here; what they see is a LobbyView, one for each family
// of screens.
#pragma once
#include "lobby/LobbyView.h"
#include "lobby/SaloonEntrance.h"
#include "ui/screens/MainScreen.h"

class AdvertsQiv;

class GirisEkraniS : public MainScreen {
public:
    /** Upright screens have their lowest line of text so far from the stage's foot; design units. */
    static constexpr double bottomTextPositionFromBottom = 30;

    // Saloons
    void arrived_packetCodeFullVersionPurgatory(ByteBuffer& body);
    void arrived_packetCodeLightVersionPurgatory(ByteBuffer& body);
    /** Whoever wants to enter one sets this and calls girisTalebiIlet(). */
    int selectedSaloonID = -1;
    void girisTalebiIlet() { entrance.wishFor(selectedSaloonID); }
    void birSalonaGirisYapildi() {
        entrance.entered();
        openLayerSaloons();  // the way back leads there, also for whoever came straight to their table
    }
    /** How many players are online. The same number again changes nothing, unless it is forced. */
    void kisiSayisiGir(int amount, bool force = false);
    void openLayerSaloons() { view->openLayerSaloons(); }
    void openBigButtonsLayer() { view->openBigButtonsLayer(); }

    // Searches: the wheel on their buttons, and how many players are searching
    void startAnimationsNowQuickGameButton() { setSearching(news.quickGame, true); }
    void stopAnimationsNowQuickGameButton() { setSearching(news.quickGame, false); }
    void showQuickGameSearchersAmountQuickGameButton(int amount) { setSearchers(news.quickGame, amount); }
    void startAnimationsNowTournamentButton() { setSearching(news.tournament, true); }
    void stopAnimationsNowTournamentButton() { setSearching(news.tournament, false); }
    void showTournamentSearchersAmountTournamentButton(int amount) { setSearchers(news.tournament, amount); }

    // Free gold
    void remainingTimeToRewardedArrived();
    void requestRewardFromServer();

    // Adverts. A service is attached to AdvertsQiv; without one nothing is loaded and nothing shows.
    static AdvertsQiv advertsQIV;
    bool shouldUserSeeAds() const;
    void advertsInitialised() {}
    /** After the login: the moment to load one. */
    void showAds() {}
    /** After a table, once it is due. */
    void forceInterAdToShow() {}
    void showInterAd() {}
    void playRewardedAdNow() {}

    // What the buttons do
    void quickGameButton_clicked();
    void saloonsButton_clicked();
    void tournamentButton_clicked();
    void clubsButton_clicked();
    void leagueButton_clicked();
    void rewardedAdButton_clicked();
    static void privateButton_action();

    void removeClubsButton();

protected:
    void initialize() override;

private:
    void resizeNow();
    void setSearching(LobbyNews::Search& search, bool isRunning);
    void setSearchers(LobbyNews::Search& search, int amount);
    void setRewardDue(bool isDue);
    void reportStageSizes();

    static inline bool sentResizeErrorOnce = false;

    Ref<LobbyView> view;
    LobbyNews news;
    SaloonEntrance entrance;
};
