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

using engine::Size;

namespace {

/** Longer ones count as negative where a text's length is read with its sign. */
constexpr std::size_t longestText = 32'767;

/** The shortest digits that mean this number. */
std::string digits(double number) { return std::isnan(number) ? "NaN" : fmt::format("{}", number); }
std::string digits(const std::optional<double>& number) { return number ? digits(*number) : "undefined"; }

/** Never cut inside a letter. */
std::string cut(std::string text) {
    if (text.size() <= longestText) return text;
    std::size_t end = longestText;
    while (end > 0 && (static_cast<unsigned char>(text[end]) & 0xC0) == 0x80) --end;
    text.resize(end);
    return text;
}

std::string describe(const std::exception_ptr& error) {
    const ErrorDescription it(error);
    const int number = 0;  // ours have none
    return fmt::format("{}: {}{}{}{}null", it.type, it.message, number, it.message, it.type);
}

std::string describe(const std::optional<StageFit>& fit) {
    using Value = std::optional<double>;
    const auto of = [&fit](auto member) { return fit ? Value((*fit).*member) : Value(); };
    const auto step = [&fit](auto member) { return fit ? (*fit).*member : Value(); };
    const auto side = [&fit](Size StageFit::*size, double Size::*length) {
        return fit ? Value(((*fit).*size).*length) : Value();
    };
    const auto orZero = [](Value value) { return value.value_or(0); };
    // The stage is always what was calculated: the difference exists for whoever reads the reports.
    const Value difference = fit && fit->smallerRatio ? Value(0) : Value();

    const std::pair<const char*, Value> values[] = {
        {"fullScreenWidth", orZero(side(&StageFit::fullScreen, &Size::width))},
        {"fullScreenHeight", orZero(side(&StageFit::fullScreen, &Size::height))},
        {"stageWidth", orZero(side(&StageFit::stage, &Size::width))},
        {"stageHeight", orZero(side(&StageFit::stage, &Size::height))},
        {"realCalculatedWidth", orZero(side(&StageFit::realStage, &Size::width))},
        {"realCalculatedHeight", orZero(side(&StageFit::realStage, &Size::height))},
        {"realfullScreenWidth", side(&StageFit::realFullScreen, &Size::width)},
        {"realfullScreenHeight", side(&StageFit::realFullScreen, &Size::height)},
        {"realStageWidth", side(&StageFit::realStage, &Size::width)},
        {"realStageHeight", side(&StageFit::realStage, &Size::height)},
        {"diffhhhhh", difference},
        {"diffwwwww", difference},
        {"ratioWidthFixed", step(&StageFit::ratioWidth)},
        {"ratioHeightFixed", step(&StageFit::ratioHeight)},
        {"smallerRatio", step(&StageFit::smallerRatio)},
        {"paddingWidth", Start::paddingWidth},
        {"paddingHeight", Start::paddingHeight},
        {"backgroundScaleFactor", Start::backgroundScaleFactor},
        {"scaleFactor", Start::scaleFactor},
        {"dpi", orZero(of(&StageFit::dotsPerInch))},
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
    text += "\nfid:" + OurPlayer::facebookID;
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
    if (!pending.additionalMessage.empty()) text += "\n" + pending.additionalMessage;
    return text;
}
