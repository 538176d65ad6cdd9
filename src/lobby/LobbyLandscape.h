#pragma once
#include "lobby/LobbyView.h"
#include "lobby/MButtonQuickGame.h"
#include "ui/FittedText.h"

class GirisEkraniS;
class GirisEkraniSaloonsLayer;

/** The lobby of the landscape editions: a row of big picture buttons, and behind "Saloons" the saloon lists.
 */
class LobbyLandscape : public LobbyView {
public:
    /** What buttons are told, and the design units that they make of it. */
    struct LabelSize {
        int asked;
        double shown;
    };

    explicit LobbyLandscape(GirisEkraniS& lobby) : lobby(lobby) {}

    void resizeNow(double stageWidth, double stageHeight) override;
    void setTexts() override;
    void show(const LobbyNews& news) override;
    std::optional<int> saloonsArrived(ByteBuffer& body) override;
    std::optional<int> saloonCountsArrived(ByteBuffer& body) override;
    void openLayerSaloons() override;
    void openBigButtonsLayer() override;

protected:
    void initialize() override;

private:
    // The play button has the largest word, that of the reward has the most letters.
    static constexpr LabelSize playLabel{30, 48}, quickGameLabel{26, 42}, modeLabel{22, 36},
        rewardLabel{18, 30};

    void addBigButtons();
    Ref<MButtonQuickGame> addBigButton(MButtonQuickGame::Variant variant, const LabelSize& labelSize,
                                       void (GirisEkraniS::*action)());

    GirisEkraniS& lobby;
    Ref<Image> background;
    /** At the corner of the design area. */
    Ref<Container> bigButtonsLayerHolder;
    Ref<engine::Group> bigButtonsLayer;
    Ref<MButtonQuickGame> quickkButton, saloonsButton, tournamentButton, clubsButton, leagueButton,
        advertisementButton;
    Ref<Image> onlineAmountArea;
    FittedText onlineAmountLabel;
    Ref<GirisEkraniSaloonsLayer> saloonsLayer;
};
