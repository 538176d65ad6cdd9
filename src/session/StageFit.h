#pragma once
#include <optional>

#include "engine/drawing/Geometry.h"

/** Calculates the size of a design unit on the screen, and the empty borders beside the design area. */
struct StageFit {
    struct Surroundings {
        engine::Size stage;
        /** The screen size that the system reports. It is ignored if a side is shorter than 10 pixels. */
        engine::Size screen;
        double dotsPerInch = 0;
        bool isAndroid = false, isIOS = false;
        bool isLandscape = true;
        /** The density of the window on a desktop, see engine::Window::density(). */
        double density = 1;
    };
    explicit StageFit(const Surroundings& given);

    double scaleFactor = 1;
    double paddingWidth = 0, paddingHeight = 0;

    // Intermediate results, which are written into error reports. `ratioWidth`, `ratioHeight` and
    // `smallerRatio` have a value only in landscape games.
    engine::Size stage, fullScreen;
    double dotsPerInch = 0;
    engine::Size realFullScreen, realStage;
    std::optional<double> ratioWidth, ratioHeight, smallerRatio;

private:
    void fitDesignArea();
    void keepSpans(const Surroundings& given);
};
