// The data grids of the Pişti screens that list players or tables.
#include "facades/Start.h"
#include "saloon/SaloonEkraniS.h"
#include "ui/lists/MDatagrid.h"
#include "ui/lists/MItemRenderer.h"

namespace {

// Design units
constexpr double leastPlayerRow = 50, besideText = 4, aboveText = 7;

/** A column of texts; its share counts against those of its neighbours. */
struct Column {
    const char* name;
    const char* titleKey;
    double share;
};

std::vector<MItemRendererProperties> textColumns(std::initializer_list<Column> columns, double rowHeight) {
    double shares = 0;
    for (const Column& column : columns) shares += column.share;
    std::vector<MItemRendererProperties> described;
    for (const auto& [name, titleKey, share] : columns)
        described.push_back({.widthPercent = share / shares,
                             .padding = besideText,
                             .paddingY = aboveText,
                             .dataName = name,
                             .headerKey = titleKey,
                             .rowHeight = rowHeight});
    return described;
}

}  // namespace

Ref<MDatagrid> SaloonEkraniS::generetePlayerDg(bool withStatus, Pictures pictures) {
    const double rowHeight = std::max(leastPlayerRow, MItemRenderer::calculateRowHeight(aboveText));
    auto columns =
        withStatus
            ? textColumns({{"İsim", "Name", 90}, {"Puan", "Point", 55}, {"Durum", "Status", 70}}, rowHeight)
            : textColumns({{"İsim", "Name", 90}, {"Puan", "Point", 55}}, rowHeight);
    columns.insert(columns.begin(), {.fixedToPixelAmount = rowHeight,
                                     .dataType = MItemRendererProperties::DataType::image,
                                     .paddingY = aboveText,
                                     .dataName = "Resim",
                                     .headerKey = "Picture",
                                     .rowHeight = rowHeight,
                                     .isIndividual = pictures == Pictures::second});
    return make<MDatagrid>(std::move(columns));
}

Ref<MDatagrid> SaloonEkraniS::genereteTableDg() {
    return make<MDatagrid>(textColumns({{"Masa Sahibi", "TableOw", 100},
                                        {"İçeride", "Inside", 60},
                                        {"Oyuncu Sayısı", "PlaAm", 85},
                                        {"Hız", "Speed", 80},
                                        {"Sohbet", "ChatSimple", 70},
                                        {"Bitiş Puanı", "EndPo", 70}},
                                       MItemRenderer::calculateRowHeight(aboveText)));
}
