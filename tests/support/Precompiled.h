// What nearly every test needs, read once.
#pragma once
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "cmake/PrecompiledWithEngine.h"
