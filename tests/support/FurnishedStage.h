#pragma once
#include <thread>

#include "assets/Assets.h"
#include "engine/headless/Robot.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "settings/PersistentData.h"
#include "texts/Storage.h"

/** An edition's empty stage, for looking at single controls: texts, sizes and, when asked for, pictures. */
class FurnishedStage {
public:
    enum class Pictures { none, loaded };

    explicit FurnishedStage(Edition edition, Pictures pictures = Pictures::none,
                            engine::Size size = {1280, 720}, const std::string& language = "tr")
        : robot({.stage = size, .language = language}) {
        Start::setGameCode(edition);
        if (Start::isHorizontalNewUI) Start::scaleFactor = std::min(size.width / 1280, size.height / 720);
        Storage::addValues();
        PersistentData::saveLanguage(language);
        screens = robot.stage().root().add(engine::make<MainClassS>());
        if (pictures == Pictures::loaded) load();
    }

    /** Puts a control onto the stage, which builds it. */
    template <class T>
    engine::Ref<T> put(engine::Ref<T> control, engine::Point place = {}) {
        robot.stage().root().add(control);
        control->moveTo(place);
        return control;
    }

    engine::Robot robot;
    engine::Ref<MainClassS> screens;

private:
    void load() {
        Assets::loadAssets(&*screens);
        robot.advanceUntil(
            [] {
                std::this_thread::sleep_for(std::chrono::milliseconds(1));
                return Assets::tumEkranReferanslariniEkleEndRuntimeMillis > 0;
            },
            "the pictures");
    }
};
