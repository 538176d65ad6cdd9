#pragma once
#include <span>
#include <variant>
#include <vector>

#include "engine/tree/Node.h"

namespace engine {

enum class Axis { horizontal, vertical };
enum class Align { start, middle, end };

/** Leaves every child at its place. */
struct FreeLayout {};

/** Puts the children side by side, or one below the other. With a negative gap they overlap. */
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

/** Puts the children side by side, and begins a new line when one is full. */
struct FlowLayout {
    double gapAcross = 0, gapDown = 0;
    Paddings paddings;
    Align along = Align::start;
};

/** Puts the children into columns. Each line is as high as its highest child. */
struct TiledLayout {
    int columns = 1;
    double columnWidth = 0;
    double gapAcross = 0, gapDown = 0;
    Paddings paddings;
    Align along = Align::start;
};

/** Where one child of a group is attached. Values that aren't set have no effect. */
struct Anchors {
    std::optional<double> left = {}, right = {}, top = {}, bottom = {};
    /** The distances from the group's middle to the child's middle. */
    std::optional<double> horizontalCentre = {}, verticalCentre = {};
    /** The sibling below which the child is placed. `top` is then the distance from
     * the sibling's lower edge. */
    Ref<Node> below = {};
};

/** Places each child by its anchors; see Group::anchor. */
struct AnchorLayout {
    std::vector<std::pair<Ref<Node>, Anchors>> anchors;
    const Anchors& of(const Node* child) const;
};

using Layout =
    std::variant<FreeLayout, HorizontalLayout, VerticalLayout, FlowLayout, TiledLayout, AnchorLayout>;

/**
 * The width and height that were set for a group. If a value is missing, the group's content determines it.
 */
struct LayoutRoom {
    std::optional<double> width = {}, height = {};
    Size minimum;

    Size around(Size content) const {
        return {width.value_or(std::max(content.width, minimum.width)),
                height.value_or(std::max(content.height, minimum.height))};
    }
};

/** Moves every node to its place, and returns the size that the group then has. */
Size arrange(const Layout& layout, std::span<Node* const> nodes, const LayoutRoom& room);

/** The part of the free space that is left in front of the content: nothing, half of it or all of it. */
double alignedOffset(Align align, double free);

/** Computes the upper edge of each line of tiles. The last value is the upper edge of the
 * line that would follow. */
void stackLines(std::span<const double> heights, const TiledLayout& layout, std::vector<double>& tops);
double columnLeft(const TiledLayout& layout, int column, double groupWidth);

}  // namespace engine
