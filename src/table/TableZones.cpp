// Which play area belongs to which edition.
#include "facades/Start.h"
#include "table/TableWithoutGame.h"
#include "table/okey/MasaEkraniTableZoneOkeyS.h"

Ref<TableZone> newTableZone() {
    if (Start::isOkey) return make<MasaEkraniTableZoneOkeyS>();
    if (Start::isHorizontalNewUI) return make<TableWithoutGame>();
    return make<TableZone>();
}
