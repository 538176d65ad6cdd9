#include "facades/Start.h"

#include "facades/C.h"

void Start::setGameCode(Edition edition) {
    isPisti = edition == Edition::pisti;
    isOkey = edition == Edition::okey;
    isRummy = edition == Edition::rummy;
    isGin = edition == Edition::gin;
    is101 = edition == Edition::yuzbir;
    isHorizontalNewUI = !isPisti;
    C::setGameSpecificVariables();
}

Edition Start::edition() {
    return isPisti ? Edition::pisti : isRummy ? Edition::rummy : isGin ? Edition::gin : is101 ? Edition::yuzbir : Edition::okey;
}

std::string Start::getDeviceShortName() { return isAndroid() ? "AND" : isIOS() ? "IOS" : "OTH"; }
