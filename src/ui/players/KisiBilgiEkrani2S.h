#pragma once
#include <memory>

#include "model/PlayerPointChangeNotifier.h"
#include "ui/screens/Panel.h"

class Player;
class ProfileView;

/**
 * The profile: who somebody is, what they have won, and a way to write to them or report them. What it looks
 * like is a ProfileView.
 */
class KisiBilgiEkrani2S : public Panel, public PlayerPointObserver {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    void showInfo(const std::shared_ptr<Player>& player);
    bool isCurrentInfoObjectIsOurPlayer() const;
    void playerStatsArrived(int playerIndex);
    void aPlayerGotNewPoint(const std::shared_ptr<Player>& player) override;

    // What the buttons do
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
