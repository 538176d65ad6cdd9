#pragma once
#include "lobby/SaloonList.h"
#include "ui/FittedText.h"
#include "ui/buttons/MButton.h"

class MButtonSaloon;

/** The second layer of the landscape lobby: the saloons in one or two lists, and a column of side buttons. */
class GirisEkraniSaloonsLayer : public Control {
public:
    /** Opens the how-to-play panel of the running edition. */
    static void openTutorial();

    /** Follows the stage and, at a change of the language, takes the texts anew. */
    void resizeNow();

    // Both give the number of players online, if the packet tells it.

    /** Reads the whole packet before the old rows go. */
    std::optional<int> arrived_packetCodeFullVersionPurgatory(ByteBuffer& body);
    std::optional<int> arrived_packetCodeLightVersionPurgatory(ByteBuffer& body);

protected:
    void initialize() override;

private:
    struct SaloonColumn {
        Ref<Image> header;
        FittedText title;
        Ref<ScrollContainer> list;
    };
    struct SideButton {
        Ref<MButton> button;
        FittedText label;
        const char* textKey = nullptr;
    };
    /** In the order of the rows in GirisEkraniSaloonsButtons.cpp. */
    enum Side { goBack, help, dailyTop, loginReward, levelProgress, privateGame, sideButtons };

    SaloonColumn addColumn(double left, const engine::TextureRef& header);
    void setTexts();
    void refreshListLabels();

    void addSideButtons();
    /** The server's switches say which events there are. */
    void showEvents();
    void placeSideButtons();

    void showSaloons(const SaloonList& saloons);
    void addSaloonToList(const SaloonOffer& saloon, bool isFastSaloon);
    void sortSaloonsWithRequiredPoints();
    void changeCounts(const std::vector<SaloonCounts::Count>& counts) const;

    /** Of both lists, in the order in which they came. */
    std::vector<Ref<MButtonSaloon>> arraySaloons;
    SaloonColumn listOne, listTwo;
    std::array<SideButton, sideButtons> sides;
};
