// Searches for instances on lines and in triangles. Both shapes run between whole pixels.

#include <limits>
#include <optional>
#include <span>
#include <utility>

#include "engine/world/world_inside.h"

static Point whole_pixel(Point point) { return {double(pixel(point.x)), double(pixel(point.y))}; }

struct Stretch {
  double start, end;
};
// What a side of a box covers, from its first to its last pixel. Each covers half a pixel around its place.
static Stretch side_of(int first, int last) { return {first - 0.5, last + 0.5}; }

// ---- Which instances may touch a shape ---------------------------------------------------------

// Cuts the line from a to b off at two heights, and returns the x of its new ends. None: the line lies outside.
static std::optional<Stretch> x_between(double top, double bottom, Point a, Point b) {
  if (a.y > b.y) std::swap(a, b);
  if (b.y < top || a.y > bottom) return {};
  if (a.y == b.y) return Stretch{a.x, b.x};
  auto x_at = [&](double y) { return a.x + (b.x - a.x) * (y - a.y) / (b.y - a.y); };
  return Stretch{x_at(std::max(a.y, top)), x_at(std::min(b.y, bottom))};
}

// The first and last column of pixels that a shape may cover between two rows, with a pixel to spare on each side. Only
// what lies between the rows counts: a slanting line is narrow in each row of cells.
static std::pair<int, int> columns_between(int top, int bottom, std::span<const Point> corners) {
  constexpr double beyond_any_room = 1e9;  // still a whole number that `pixel` can return
  double left = beyond_any_room, right = -beyond_any_room;
  for (std::size_t i = 0; i < corners.size(); ++i) {
    const Point &corner = corners[i], &next = corners[(i + 1) % corners.size()];
    const std::optional<Stretch> part = x_between(top - 1, bottom + 1, corner, next);
    if (!part) continue;
    left = std::min({left, part->start, part->end});
    right = std::max({right, part->start, part->end});
  }
  return {pixel(left) - 1, pixel(right) + 1};
}

// Visits the instances that may touch a shape with these corners.
template <class Visit>
static void visit_near_shape(std::span<const Point> corners, const Kind& kind, Visit visit) {
  const auto [top, bottom] = std::ranges::minmax_element(corners, {}, &Point::y);
  auto columns = [&](int from, int to) { return columns_between(from, to, corners); };
  world.update_grid().visit_near(pixel(top->y) - 1, pixel(bottom->y) + 1, columns, kind, visit);
}

// ---- Lines -------------------------------------------------------------------------------------

// A place on a line is a number from 0, its start, to 1, its end.
constexpr double never = 2;

// Along a line, x or y goes from `from` to `to`. Returns the stretch on which it lies within that side of a box.
static Stretch stretch_within(const Stretch& side, double from, double to) {
  const double way = to - from;
  if (way == 0) return from < side.start || from > side.end ? Stretch{never, never} : Stretch{0, 1};
  const double at_start = (side.start - from) / way, at_end = (side.end - from) / way;
  return {std::min(at_start, at_end), std::max(at_start, at_end)};
}

// The place at which a line enters a box, or `never`.
static double entry_into(const Box& box, Point from, Point to) {
  const Stretch across = stretch_within(side_of(box.left, box.right), from.x, to.x);
  const Stretch down = stretch_within(side_of(box.top, box.bottom), from.y, to.y);
  const double enters = std::max({0.0, across.start, down.start}), leaves = std::min({1.0, across.end, down.end});
  return enters <= leaves ? enters : never;
}

Instance* first_on_line(Point from, Point to, const Kind& kind, const Instance* but) {
  const Point ends[] = {whole_pixel(from), whole_pixel(to)};
  Instance* first = nullptr;
  double first_entry = 1;
  visit_near_shape(ends, kind, [&](Instance& one, const Box& box) {
    const double entry = entry_into(box, ends[0], ends[1]);
    if (&one == but || entry > first_entry) return;
    if (first && entry == first_entry && older(first, &one)) return;  // of two that are met at once, the older one
    first = &one;
    first_entry = entry;
  });
  return first;
}
bool any_on_line(Point from, Point to, const Kind& kind, const Instance* but) {
  return first_on_line(from, to, kind, but);
}

// ---- Triangles ---------------------------------------------------------------------------------

// The stretch of an axis that a shape covers, seen at a right angle to it
static Stretch shadow_of(std::span<const Point> shape, Point axis) {
  Stretch shadow{std::numeric_limits<double>::infinity(), -std::numeric_limits<double>::infinity()};
  for (const Point& point : shape) {
    const double at = point.x * axis.x + point.y * axis.y;
    shadow = {std::min(shadow.start, at), std::max(shadow.end, at)};
  }
  return shadow;
}

// Two shapes without dents meet unless a line along one of their sides separates them. Then there is a gap between
// their shadows on the axis across that side.
static bool meets(const Box& box, std::span<const Point, 3> corners) {
  const auto [left, right] = side_of(box.left, box.right);
  const auto [top, bottom] = side_of(box.top, box.bottom);
  const Point box_corners[] = {{left, top}, {right, top}, {left, bottom}, {right, bottom}};
  auto is_gap_on = [&](Point axis) {
    const Stretch of_box = shadow_of(box_corners, axis), of_triangle = shadow_of(corners, axis);
    return of_box.end < of_triangle.start || of_triangle.end < of_box.start;
  };
  auto across = [](const Point& a, const Point& b) { return Point{a.y - b.y, b.x - a.x}; };
  const Point axes[] = {{1, 0}, {0, 1}, across(corners[0], corners[1]), across(corners[1], corners[2]),
                        across(corners[2], corners[0])};
  return std::ranges::none_of(axes, is_gap_on);
}

Instance* first_in_triangle(Point a, Point b, Point c, const Kind& kind) {
  const Point corners[] = {whole_pixel(a), whole_pixel(b), whole_pixel(c)};
  Instance* first = nullptr;
  visit_near_shape(corners, kind, [&](Instance& one, const Box& box) {
    if ((!first || older(&one, first)) && meets(box, corners)) first = &one;
  });
  return first;
}
