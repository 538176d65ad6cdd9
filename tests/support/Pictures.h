#pragma once
#include <cstdlib>
#include <string>

#include "engine/headless/Robot.h"

/** Saves the screen as a picture in the folder MASA_PICTURES, if this environment variable is set. */
inline void keepPicture(engine::Robot& robot, const std::string& name) {
    if (const char* folder = std::getenv("MASA_PICTURES"))
        robot.savePicture(std::string(folder) + "/" + name + ".png");
}
