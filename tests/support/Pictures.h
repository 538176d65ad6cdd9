#pragma once
#include <cstdlib>
#include <filesystem>
#include <string>

#include "engine/headless/Robot.h"

/** Saves the screen as a picture in the folder MASA_PICTURES, if this environment variable is set. */
inline void keepPicture(engine::Robot& robot, const std::string& name) {
    const char* folder = std::getenv("MASA_PICTURES");
    if (!folder) return;
    std::filesystem::create_directories(folder);
    robot.savePicture(std::string(folder) + "/" + name + ".png");
}
