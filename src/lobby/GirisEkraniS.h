// The lobby, where players choose a saloon or a quick game. This class handles the taps and the packets.
// LobbyView shows the lobby; there is one view for the landscape games and one for Pişti.
#pragma once
#include "lobby/LobbyView.h"
#include "lobby/SaloonEntrance.h"
#include "ui/screens/MainScreen.h"

class AdvertsQiv;

class GirisEkraniS : public MainScreen {
public:
    /** The distance from the bottom of the screen to the top of Pişti's status line, in design units. The
     * status line is the last line on the screen. In the lobby, it shows the number of players online. */
    static constexpr double bottomTextPositionFromBottom = 30;

    // Saloons
    void arrived_packetCodeFullVersionPurgatory(ByteBuffer& body);
    void arrived_packetCodeLightVersionPurgatory(ByteBuffer& body);
    /** The saloon that girisTalebiIlet() asks the server to let us into. */
    int selectedSaloonID = -1;
    void girisTalebiIlet() { entrance.wishFor(selectedSaloonID); }
    void birSalonaGirisYapildi() {
        entrance.entered();
        // When the player leaves the saloon, the lobby will show the lists of saloons and not the big
        // buttons.
        openLayerSaloons();
    }
    /** Shows how many players are online. An unchanged number is only shown again if `force` is set. */
    void kisiSayisiGir(int amount, bool force = false);
    void openLayerSaloons() { view->openLayerSaloons(); }
    void openBigButtonsLayer() { view->openBigButtonsLayer(); }

    // These functions update the buttons for quick games and tournaments. Each button shows how many players
    // are searching, and a turning wheel during our own search.
    void startAnimationsNowQuickGameButton() { setSearching(news.quickGame, true); }
    void stopAnimationsNowQuickGameButton() { setSearching(news.quickGame, false); }
    void showQuickGameSearchersAmountQuickGameButton(int amount) { setSearchers(news.quickGame, amount); }
    void startAnimationsNowTournamentButton() { setSearching(news.tournament, true); }
    void stopAnimationsNowTournamentButton() { setSearching(news.tournament, false); }
    void showTournamentSearchersAmountTournamentButton(int amount) { setSearchers(news.tournament, amount); }

    // Free gold
    void remainingTimeToRewardedArrived();
    void requestRewardFromServer();

    // Adverts. There is no advert service yet (see AdvertsQiv), so the functions that
    // load and show adverts are empty.
    static AdvertsQiv advertsQIV;
    bool shouldUserSeeAds() const;
    void advertsInitialised() {}
    /** Called after the login, when an advert service can load its first advert. */
    void showAds() {}
    /** Called when we have left a table. Does nothing, because no advert service is attached. */
    void forceInterAdToShow() {}
    void showInterAd() {}
    void playRewardedAdNow() {}

    // Actions of the buttons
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
