#include "ui/lists/MDatagrid.h"

#include "ui/MStaticPlumo.h"
#include "ui/lists/MDatagridHeader.h"
#include "ui/lists/MItemBgRenderer.h"
#include "ui/lists/MItemRenderer.h"

namespace {
constexpr double minimumDragDistance = 0.25;  // inches
}  // namespace

MDatagrid::MDatagrid(std::vector<MItemRendererProperties> gridColumns)
    : columns(std::make_shared<std::vector<MItemRendererProperties>>(std::move(gridColumns))) {}

void MDatagrid::initialize() {
    backgroundList = add(MStaticPlumo::getListWithoutFactory());
    backgroundList->setMinimumDragDistance(minimumDragDistance);
    backgroundList->setBarThickness(MItemRendererProperties::scrollBarRoom - 1);
    backgroundList->setRowFactory([shared = columns] { return Ref<ListRow>(make<MItemBgRenderer>(shared)); });
    backgroundList->setCollection(records);
    header = add(make<MDatagridHeader>(columns));
    for (std::size_t i = 0; i < columns->size(); ++i) {
        const auto list = add(make<List>());
        list->setTouchable(false);
        list->setLayout(VerticalLayout{.stretchAcross = true});
        list->setRowFactory([shared = columns, i] { return Ref<ListRow>(make<MItemRenderer>(shared, i)); });
        list->follow(backgroundList);
        frontLists.push_back(list);
    }
    // The stage also sends `resize` when the language changes. Titles and cells then need their new texts.
    stage()->on(Event::resize, this, [this] { invalidate(); });
    invalidate();
}

void MDatagrid::calculateRenderPropertiesWidths() {
    double fixed = 0;
    for (const auto& column : *columns) fixed += std::max(0.0, column.fixedWidth);
    const double rest = std::max(0.0, ownWidth() - fixed);
    // If the fixed columns together are wider than the grid, all of them are reduced by the same factor.
    const double shrink = fixed > ownWidth() ? ownWidth() / fixed : 1;
    for (auto& column : *columns)
        column.calculatedWidth =
            std::round(column.fixedWidth < 0 ? rest * column.widthShare : shrink * column.fixedWidth);
}

void MDatagrid::repositionLists() {
    if (!header) return;
    header->setWidth(ownWidth());
    header->resizeNow();
    const double top = header->height(), height = std::max(0.0, ownHeight() - top);
    backgroundList->setY(top);
    backgroundList->resizeTo({ownWidth(), height});
    double x = 0;
    for (std::size_t i = 0; i < frontLists.size(); ++i) {
        const double width = columns->at(i).calculatedWidth;
        const double free = i + 1 == frontLists.size() ? MItemRendererProperties::scrollBarRoom : 0;
        frontLists[i]->moveTo({x, top});
        frontLists[i]->resizeTo({std::max(0.0, width - free), height});
        x += width;
    }
}

void MDatagrid::draw() {
    calculateRenderPropertiesWidths();
    repositionLists();
    invalidateSpecial();
}

void MDatagrid::invalidateSpecial() {
    for (const auto& list : frontLists) list->refreshRows();
    if (backgroundList) backgroundList->refreshRows();
}
