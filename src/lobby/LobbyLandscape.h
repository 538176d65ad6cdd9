#pragma once
#include "lobby/LobbyView.h"
#include "lobby/MButtonQuickGame.h"
#include "ui/FittedText.h"

class GirisEkraniS;
class GirisEkraniSaloonsLayer;

/**
 * The lobby of the landscape games: a row of big picture buttons. The button
 * "Saloons" opens the lists of saloons.
 */
class LobbyLandscape : public LobbyView {
public:
    /** The size of a label. `asked` is the size that is passed to the button, and `shown` is the
     * resulting size in design units. */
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
    // The play button has the largest label. The reward button has the smallest one,
    // because its text is the longest.
    static constexpr LabelSize playLabel{30, 48}, quickGameLabel{26, 42}, modeLabel{22, 36},
        rewardLabel{18, 30};

    void addBigButtons();
    Ref<MButtonQuickGame> addBigButton(MButtonQuickGame::Variant variant, const LabelSize& labelSize,
                                       void (GirisEkraniS::*action)());

    GirisEkraniS& lobby;
    Ref<Image> background;
    /** Contains the big buttons. Its top left corner is that of the design area. */
    Ref<Container> bigButtonsLayerHolder;
    Ref<engine::Group> bigButtonsLayer;
    Ref<MButtonQuickGame> quickkButton, saloonsButton, tournamentButton, clubsButton, leagueButton,
        advertisementButton;
    Ref<Image> onlineAmountArea;
    FittedText onlineAmountLabel;
    Ref<GirisEkraniSaloonsLayer> saloonsLayer;
};
