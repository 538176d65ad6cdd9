#include "lobby/BaglanmaEkraniS.h"

#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "settings/PersistentData.h"

namespace {
constexpr std::size_t mostLines = 6;
}

void BaglanmaEkraniS::addNewLine(const std::string& text) {
    textLinesToAdd.push_back(text);
    while (textLinesToAdd.size() > mostLines) textLinesToAdd.pop_front();
    if (Start::isHorizontalNewUI && LogicClass::mainClass)
        LogicClass::mainClass->makeLoginNotificationZoneVisible(text);
}

void BaglanmaEkraniS::clearAllLines() { textLinesToAdd.clear(); }

void BaglanmaEkraniS::updateStateDependentButtons() {
    const bool isSaved = PersistentData::getCurrentlyLoggedInAs() != -1;
    const bool wasLost = Start::logicClass && Start::logicClass->disconnectedOnce;
    buttonState = !isSaved ? Buttons::loginWays : wasLost ? Buttons::reconnect : Buttons::none;
}
