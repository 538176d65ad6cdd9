// Written by tools/not-yet.py: operations of the facades that aren't built yet. They do nothing or give an
// empty value, so that programs and tests link; what players would open tells them that it is to come. A real
// definition anywhere else takes the place of one here.
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "texts/Storage.h"

#define NOT_YET __attribute__((weak))

static void tellThatItIsToCome() {
    if (LogicClass::mainClass)
        LogicClass::mainClass->makeNotificationZoneVisible(Storage::getValue("ToCome"));
}

NOT_YET void LogicClass::init_inapprater() {}

NOT_YET void MainClassS::gameEndingPanel101RefreshNewGameSecondsText(int) {}
