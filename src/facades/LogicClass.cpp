#include "facades/LogicClass.h"

LogicClass::LogicClass(MainClassS* screens) { mainClass = screens; }
LogicClass::~LogicClass() = default;
