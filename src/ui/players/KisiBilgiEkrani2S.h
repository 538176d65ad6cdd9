#pragma once
#include <memory>

#include "model/PlayerPointChangeNotifier.h"
#include "ui/screens/Panel.h"

class Player;
class ProfileView;

/**
 * The profile popup. It shows a player's name and results, and has buttons to write to the player and to
 * report them. A ProfileView contains the layout.
 */
class KisiBilgiEkrani2S : public Panel, public PlayerPointObserver {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    void showInfo(const std::shared_ptr<Player>& player);
    bool isCurrentInfoObjectIsOurPlayer() const;
    void playerStatsArrived(int playerIndex);
    void aPlayerGotNewPoint(const std::shared_ptr<Player>& player) override;

    // The handlers of the buttons in the popup
    void openChat();
    void sikayetEtClick();
    void rename();
    void openMedals();
    void clubButton_clicked();
    void close();

protected:
    void initialize() override;
    void onDispose() override;
    void resizeNow(double stageWidth, double stageHeight) override;

private:
    Ref<ProfileView> view;
};
