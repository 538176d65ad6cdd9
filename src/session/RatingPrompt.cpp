#include "session/RatingPrompt.h"

#include "engine/time/Clock.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "settings/PersistentData.h"

namespace {

constexpr double pauseMillis = 25000;
constexpr double winIsFreshMillis = 600000;
constexpr int looksForAnswer = 3;

double leastGold() { return Start::isPisti ? 1025 : Start::isOkey ? 20000 : 8000; }

}  // namespace

void RatingPrompt::gameEnded(bool haveWeWon) {
    didWeWonLastGame = haveWeWon;
    didWeWonLastGameTime = engine::wallMillis();
}

void RatingPrompt::sendPendingAnswer() {
    if (checkedIfSentToServerRateAnswerHowManyTimes >= looksForAnswer) return;
    ++checkedIfSentToServerRateAnswerHowManyTimes;
    if (PersistentData::getRated() != 1 || PersistentData::getRateAnswerSentToServer() == 1) return;
    PersistentData::setRateAnswerSentToServer(true);
    const int answer = PersistentData::getRatedAnswer();
    if (answer != -1) Start::logicClass->sendUnrewardedRateAnswer(answer);
}

bool RatingPrompt::isGoodMoment(double now) {
    return C::app_triggered_rate_enabled && Start::isAndroid() &&
           OurPlayer::us.win >= C::application_rate_trigger_at_win_amount && didWeWonLastGame &&
           now - didWeWonLastGameTime < winIsFreshMillis && PersistentData::getRated() != 1 &&
           OurPlayer::us.point >= leastGold();
}

void RatingPrompt::saloonLeft() {
    sendPendingAnswer();
    const double now = engine::wallMillis();
    if (now - lastRatePromptTime <= pauseMillis) return;
    lastRatePromptTime = now;
    if (!isGoodMoment(now)) return;

    if (Start::isOkey || Start::is101)
        screens().makeDoYouLikeTheAppPanelVisible();
    else
        screens().makeDoYouWantToRatePanelVisible();
    PersistentData::setRated(true);
    checkedIfSentToServerRateAnswerHowManyTimes = 0;
}

void LogicClass::arrived_packetCodeRateApp(Body& body) {
    mainClass->makeDoYouWantToRateWithRewardPanelVisible(body.readInt());
}

/** Called when the server's options have arrived. It does nothing, because no supported system has a rating
 * dialog of its own that must be prepared. */
void LogicClass::init_inapprater() {}
