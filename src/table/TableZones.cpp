// Chooses the table zone for the running edition.
#include "facades/Start.h"
#include "table/gin/MasaEkraniTableZoneGinS.h"
#include "table/okey/MasaEkraniTableZoneOkeyS.h"
#include "table/pisti/MasaEkraniTableZoneS.h"
#include "table/rummy/MasaEkraniTableZoneRummyS.h"
#include "table/yuzbir/MasaEkraniTableZone101S.h"

Ref<TableZone> newTableZone() {
    if (Start::isOkey) return make<MasaEkraniTableZoneOkeyS>();
    if (Start::is101) return make<MasaEkraniTableZone101S>();
    if (Start::isRummy) return make<MasaEkraniTableZoneRummyS>();
    if (Start::isGin) return make<MasaEkraniTableZoneGinS>();
    return make<MasaEkraniTableZoneS>();
}
