#pragma once
#include <map>
#include <memory>
#include <string>
#include <vector>

/** One column of a data grid: what it shows of the rows, which are players, tables or a GridRow each. */
struct MItemRendererProperties {
    enum class DataType { label, image };

    /** The last column leaves the scroll bar its room; design units. */
    static constexpr double scrollBarRoom = 6;

    /** Design units; without them the column shares the width that the others leave. */
    double fixedToPixelAmount = -1;
    /** Its share of the width that is left, as a fraction. */
    double widthPercent = 0;
    DataType dataType = DataType::label;
    /** Design units. */
    double padding = 0, paddingY = 0;
    std::string dataName;
    /** The key of its title's text. */
    std::string headerKey;
    /** Design units. */
    double rowHeight = 50;
    /** The avatar loads its picture by itself. */
    bool isIndividual = false;

    /** As the grid has found it. */
    double calculatedWidth = 0;
};

/** A grid and its rows share their columns, whose widths change with the grid's. */
using GridColumns = std::shared_ptr<std::vector<MItemRendererProperties>>;
/** A row of texts by the columns' dataName. */
using GridRow = std::map<std::string, std::string>;
