#pragma once
#include "table/TableZone.h"

class MasaEkraniTableZoneOkeyS : public TableZone {};
