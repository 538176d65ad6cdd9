#include "protocol/OneRequest.h"

#include "facades/LogicClass.h"
#include "facades/Start.h"

bool OneRequest::isWaiting() const {
    return heardBefore != none && heardBefore == Start::logicClass->receivedSoFar();
}

bool OneRequest::mayGo() {
    if (isWaiting()) return false;
    heardBefore = Start::logicClass->receivedSoFar();
    return true;
}
