// The precompiled header of the tests. It includes the headers that nearly every test needs.
#pragma once
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "cmake/PrecompiledWithEngine.h"
