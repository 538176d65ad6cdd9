// Which play area belongs to which edition.
#include "facades/Start.h"
#include "table/TableZone.h"
#include "table/okey/MasaEkraniTableZoneOkeyS.h"

Ref<TableZone> newTableZone() {
    if (Start::isOkey) return make<MasaEkraniTableZoneOkeyS>();
    return make<TableZone>();
}
