#pragma once
#include "lobby/SaloonList.h"
#include "ui/FittedText.h"
#include "ui/buttons/MButton.h"

class MButtonSaloon;

/**
 * The second layer of the landscape lobby. It contains one or two lists of
 * saloons and a column of side buttons.
 */
class GirisEkraniSaloonsLayer : public Control {
public:
    /** Opens the how-to-play panel of the running edition. */
    static void openTutorial();

    /** Adapts the layer to the size of the stage. During a change of the
     * language, it also updates the texts. */
    void resizeNow();

    // The next two functions read packets about the saloons. They return the number of players online, if
    // the packet contains it.

    /** Replaces all saloons. An incomplete packet leaves the old rows unchanged. */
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
    /** The side buttons, in the order of `rows` in GirisEkraniSaloonsButtons.cpp. */
    enum Side { goBack, help, dailyTop, loginReward, levelProgress, privateGame, sideButtons };

    SaloonColumn addColumn(double left, const engine::TextureRef& header);
    void setTexts();
    void refreshListLabels();

    void addSideButtons();
    /** Shows the buttons of the events that this edition has and the server has switched on. */
    void showEvents();
    void placeSideButtons();

    void showSaloons(const SaloonList& saloons);
    void addSaloonToList(const SaloonOffer& saloon, bool isFastSaloon);
    void sortSaloonsWithRequiredPoints();
    void changeCounts(const std::vector<SaloonCounts::Count>& counts) const;

    /** The rows of both lists, in the order in which they were added. */
    std::vector<Ref<MButtonSaloon>> arraySaloons;
    SaloonColumn listOne, listTwo;
    std::array<SideButton, sideButtons> sides;
};
