// The same for screens, models and rules.
#pragma once
#include "cmake/Precompiled.h"
#include "facades/Start.h"
#include "facades/Vocabulary.h"
