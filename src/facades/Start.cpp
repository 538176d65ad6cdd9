#include "facades/Start.h"

#include "engine/Runtime.h"
#include "facades/C.h"

namespace {

/** True if the name of the platform begins with this text. The name is read only once, because
 * it never changes. */
bool platformBegins(std::string_view name) {
    if (!engine::hasRuntime()) return false;
    static const std::string platform = engine::runtime().platform().versionText();
    return platform.starts_with(name);
}

}  // namespace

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
    return isPisti   ? Edition::pisti
           : isRummy ? Edition::rummy
           : isGin   ? Edition::gin
           : is101   ? Edition::yuzbir
                     : Edition::okey;
}

bool Start::isAndroid() { return platformBegins("AND"); }
bool Start::isIOS() { return platformBegins("IOS"); }
std::string Start::getDeviceShortName() { return isAndroid() ? "AND" : isIOS() ? "IOS" : "OTH"; }
