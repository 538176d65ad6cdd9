#pragma once
#include <memory>

#include "facades/Vocabulary.h"
#include "model/PlayerPointChangeNotifier.h"

class KisiResimGostericiS;
class MButtonInvisible;
class Player;
class Table;
class TurnGlow;

/**
 * The badge of a seat or of a player in a list: face, name, gold, marks, and whose turn it is. A tap opens
 * the profile. How it is laid out stands in KisiGostericiSLayout.cpp.
 */
class KisiGostericiS : public Control, public PlayerPointObserver {
public:
    enum class InfoType { general, gameBig, gameSmall, gameOkey, gameOkeyVertical };
    static constexpr InfoType typeGeneralInfo = InfoType::general;
    static constexpr InfoType typeGameBigInfo = InfoType::gameBig;
    static constexpr InfoType typeGameSmallInfo = InfoType::gameSmall;
    static constexpr InfoType typeGameOkey = InfoType::gameOkey;
    static constexpr InfoType typeGameOkeyVertical = InfoType::gameOkeyVertical;

    /** Whose changes it shows: those of the saloon's records, of the table's, or of both. */
    KisiGostericiS(bool observeSaloonPoints, bool observeTablePoints);

    /** Also sizes the badge. Upright pictures are chosen when it first gets to the stage. */
    void newInfoType(InfoType type);

    static constexpr int noSeat = -1;
    /** Shows somebody or nobody. The seat is the server's, but in Pişti the place counted from ours. */
    void kisiyiYukle(const std::shared_ptr<Player>& shown, int seat = noSeat);

    void aPlayerGotNewPoint(const std::shared_ptr<Player>& changed) override;
    /** The tap. */
    void invisibleClick();

protected:
    void initialize() override;
    void onDispose() override;

private:
    bool isOkeyType() const {
        return currentInfoType == typeGameOkey || currentInfoType == typeGameOkeyVertical;
    }
    bool isGreen() const;
    void animateGlow();

    // Content
    enum class Naming { bySeat, byPlayer };
    void kisiyiYukleCore(Naming naming);
    bool showsTotal() const;
    std::string pointText() const;
    void showCardAmount();
    void showSideTabs();
    void showPistiMarks();
    void fitPointSize();

    // Layout
    void addCardAmount();
    void addPistiGround();
    void addLandscapeGround();
    void addTexts();
    void addPistiMarks();
    void resizeNow();
    void layOutOkeyType();
    void layOutPistiType();
    void updatePointLabelTextRendererFactory();
    void setLevelText(const std::string& text);

    std::shared_ptr<Player> player;
    int loadedSeat = noSeat, lastKnownServerSeat = noSeat;
    InfoType currentInfoType = typeGeneralInfo;
    /** As it was when the pictures were chosen. */
    bool isUpright = false;
    Running loopCall;

    double pointLabelSize = 12;

    Ref<KisiResimGostericiS> avatar;
    Ref<MButtonInvisible> invisibleButton;
    Ref<Image> bg;
    Ref<Label> nameLabel, pointLabel;

    // The landscape screens
    Ref<Container> cardAmountHolder;
    Ref<Label> cardAmountLabel, levelLabel;
    Ref<Image> chatDisabled, connect2Image, botImage, crownImage, levelStar, coin, bgEmpty;
    Ref<TurnGlow> bgGlow;

    // Pişti
    Ref<Label> emptyNameLabel, inGamePointLabel;
    Ref<Image> bgGreeen, starImage, fireImage, shieldImage, fireshieldImage, connectImage;
};
