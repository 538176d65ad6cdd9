#include "table/pisti/MasaEndingPointPanel.h"

#include "assets/Assets.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "texts/Storage.h"

void MasaEndingPointPanel::initialize() {
    setLook({getTex(Assets::ubea_purple), {120, 55}, 16, 18});
    refreshEndingPoint();
}

void MasaEndingPointPanel::refreshEndingPoint() {
    if (const auto table = OurPlayer::activeTable)
        write(Storage::getValue("EndPo"), std::to_string(table->endPoint));
}
