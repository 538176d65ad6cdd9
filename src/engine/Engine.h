// Everything of the engine that screens use.
#pragma once
#include "engine/Canvas.h"
#include "engine/Clock.h"
#include "engine/Control.h"
#include "engine/Group.h"
#include "engine/Image.h"
#include "engine/Label.h"
#include "engine/Runtime.h"
#include "engine/Scheduler.h"
#include "engine/Stage.h"
#include "engine/Timer.h"
