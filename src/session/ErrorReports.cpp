#include "session/ErrorReports.h"

#include <fmt/format.h>

#include "assets/Assets.h"
#include "engine/Runtime.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "protocol/ConnectionSocket.h"
#include "protocol/Packet.h"
#include "session/CrashReports.h"
#include "settings/PersistentData.h"

namespace {

/** The longest text that can be sent, in bytes. Its length is a 16-bit number, which some receivers read as
 * signed: a longer text would have a negative length there. */
constexpr std::size_t longestText = 32'767;

/** The number as text, with as few digits as possible. */
std::string digits(double number) { return std::isnan(number) ? "NaN" : fmt::format("{}", number); }
std::string digits(const std::optional<double>& number) { return number ? digits(*number) : "undefined"; }

/** Shortens a text to `longestText` bytes, but never in the middle of a character. */
std::string cut(std::string text) {
    if (text.size() <= longestText) return text;
    std::size_t end = longestText;
    while (end > 0 && (static_cast<unsigned char>(text[end]) & 0xC0) == 0x80) --end;
    text.resize(end);
    return text;
}

std::string describe(const std::exception_ptr& error) {
    const ErrorDescription it(error);
    const int number = 0;  // errors of this client have no number
    return fmt::format("{}: {}{}{}{}null", it.type, it.message, number, it.message, it.type);
}

std::string describe(const std::optional<StageFit>& known) {
    using Value = std::optional<double>;
    const StageFit fit = known.value_or(StageFit({}));
    const auto orZero = [&known](double value) { return known ? value : 0; };
    const auto orNothing = [&known](double value) { return known ? Value(value) : Value(); };
    // The difference between the calculated and the actual size of the stage. It is always 0, but it is still
    // reported, so that all reports contain the same lines.
    const Value difference = fit.smallerRatio ? orNothing(0) : Value();

    const std::pair<const char*, Value> values[] = {
        {"fullScreenWidth", orZero(fit.fullScreen.width)},
        {"fullScreenHeight", orZero(fit.fullScreen.height)},
        {"stageWidth", orZero(fit.stage.width)},
        {"stageHeight", orZero(fit.stage.height)},
        {"realCalculatedWidth", orZero(fit.realStage.width)},
        {"realCalculatedHeight", orZero(fit.realStage.height)},
        {"realfullScreenWidth", orNothing(fit.realFullScreen.width)},
        {"realfullScreenHeight", orNothing(fit.realFullScreen.height)},
        {"realStageWidth", orNothing(fit.realStage.width)},
        {"realStageHeight", orNothing(fit.realStage.height)},
        {"diffhhhhh", difference},
        {"diffwwwww", difference},
        {"ratioWidthFixed", known ? fit.ratioWidth : Value()},
        {"ratioHeightFixed", known ? fit.ratioHeight : Value()},
        {"smallerRatio", known ? fit.smallerRatio : Value()},
        {"paddingWidth", orZero(fit.paddingWidth)},
        {"paddingHeight", orZero(fit.paddingHeight)},
        {"backgroundScaleFactor", orZero(fit.smallerRatio.value_or(0))},
        {"scaleFactor", fit.scaleFactor},
        {"dpi", orZero(fit.dotsPerInch)},
    };
    std::string text;
    for (const auto& [label, value] : values) text += fmt::format("\n{}:{}", label, digits(value));
    return text;
}

}  // namespace

void ErrorReports::file(const Report& report) {
    if (isLimitReached()) return;
    ++sentErrorTimes;
    pending = report;
    if (connection) {
        connection->off(this);
        connection->closeConnectionDontTryToReconnect();
    }
    connection = std::make_shared<ConnectionSocket>();
    connection->specialName = "StarterClass" + std::to_string(sentErrorTimes);
    connection->on(engine::Event::connected, this, &ErrorReports::connected);
    connection->connectToHost(C::hostName, C::port);
}

void ErrorReports::connected() {
    if (pending.error || !pending.specialMessage.empty()) {
        Packet packet(C::packetCodeLogCommon);
        packet.putByte(0);
        packet.putUTFStringWithShortInformer(cut(text()));
        connection->sendPacketToHost(packet);
        pending.error = nullptr;
        pending.specialMessage.clear();
    }
    connection->closeConnectionDontTryToReconnect();
}

std::string ErrorReports::text() const {
    std::string text = fmt::format("ERR {} ", C::releaseEnvironmentNameForErrors);
    if (pending.error) text += describe(pending.error);
    if (!pending.specialMessage.empty()) text += "\n" + pending.specialMessage;
    engine::Platform& platform = engine::runtime().platform();
    text += "\n" + platform.versionText();
    text += "\nfid:" + OurPlayer::us.facebookID;
    text += fmt::format("\nruntime_ms:{}", static_cast<std::uint32_t>(engine::runMillis()));
    text += describe(stageFit);
    text += "\nfile:" + platform.filePermission();
    text += fmt::format("\nlastDrawableTileInputUpPosition:{}", lastDrawableTileInputUpPosition);
    const std::pair<const char*, double> times[] = {
        {"StarterClass Init", starterClassInitializationTimeMillis},
        {"Persistent", PersistentData::persistentDataTotalMillis},
        {"Assets", Assets::assetsTotalMillis},
        {"Assets P1", Assets::assetsP1Millis},
        {"Assets P2", Assets::assetsP2Millis},
        {"Referanslar", Assets::tumEkranReferanslariniEkleTotalMillis},
        {"Referanslar End Runtime", Assets::tumEkranReferanslariniEkleEndRuntimeMillis}};
    for (const auto& [label, millis] : times) text += fmt::format("\n{}:{}", label, digits(millis));
    if (Start::logicClass) text += Start::logicClass->getConnectionDebugHistory();
    // A report without an error always ends with the additional message, even if that message is empty.
    if (!pending.error || !pending.additionalMessage.empty()) text += "\n" + pending.additionalMessage;
    return text;
}
