#pragma once
#include <cstdlib>
#include <string>

#include "engine/headless/Robot.h"

/** Keeps what is shown as a picture for looking at, if MASA_PICTURES names a folder. */
inline void keepPicture(engine::Robot& robot, const std::string& name) {
    if (const char* folder = std::getenv("MASA_PICTURES"))
        robot.savePicture(std::string(folder) + "/" + name + ".png");
}
