#pragma once
#include <span>
#include <variant>
#include <vector>

#include "engine/tree/Node.h"

namespace engine {

enum class Axis { horizontal, vertical };
enum class Align { start, middle, end };

/** Everything stays where it was put. */
struct FreeLayout {};

/** One after the other; a negative gap lets them overlap. */
template <Axis axis>
struct LineLayout {
    double gap = 0;
    Paddings paddings;
    Align along = Align::start;
    Align across = Align::start;
    bool stretchAcross = false;
};
using HorizontalLayout = LineLayout<Axis::horizontal>;
using VerticalLayout = LineLayout<Axis::vertical>;

/** From left to right, and on below when the line is full. */
struct FlowLayout {
    double gapAcross = 0, gapDown = 0;
    Paddings paddings;
    Align along = Align::start;
};

/** In columns; each line is as high as its tallest tile. */
struct TiledLayout {
    int columns = 1;
    double columnWidth = 0;
    double gapAcross = 0, gapDown = 0;
    Paddings paddings;
    Align along = Align::start;
};

/** Where one child of an anchored group is held; what isn't set stays as it is. */
struct Anchors {
    std::optional<double> left = {}, right = {}, top = {}, bottom = {};
    /** Distances of the child's middle from the group's. */
    std::optional<double> horizontalCentre = {}, verticalCentre = {};
    /** `top` counts from the lower edge of this sibling. */
    Ref<Node> below = {};
};

/** Held by the edges, the middle or a sibling; see Group::anchor. */
struct AnchorLayout {
    std::vector<std::pair<Ref<Node>, Anchors>> anchors;
    const Anchors& of(const Node* child) const;
};

using Layout =
    std::variant<FreeLayout, HorizontalLayout, VerticalLayout, FlowLayout, TiledLayout, AnchorLayout>;

/** The size that a group was given; where it has none, its content makes it. */
struct LayoutRoom {
    std::optional<double> width = {}, height = {};
    Size minimum;

    Size around(Size content) const {
        return {width.value_or(std::max(content.width, minimum.width)),
                height.value_or(std::max(content.height, minimum.height))};
    }
};

/** Gives every node its place and tells the size that the group has with it. */
Size arrange(const Layout& layout, std::span<Node* const> nodes, const LayoutRoom& room);

/** Where something of that length starts when so much room is free around it. */
double alignedOffset(Align align, double free);

/** The upper edges of the lines of tiles, and below them that of the line that would follow. */
void stackLines(std::span<const double> heights, const TiledLayout& layout, std::vector<double>& tops);
/** The left edge of a column. */
double columnLeft(const TiledLayout& layout, int column, double groupWidth);

}  // namespace engine
