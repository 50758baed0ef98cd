// Searches for instances on lines and in triangles. Both shapes run between whole pixels, and a pixel covers half a
// pixel around its place.

#include <limits>
#include <optional>
#include <span>

#include "engine/room.h"
#include "engine/world/world_inside.h"

// ---- Which instances may touch a shape ---------------------------------------------------------

static Point whole(Point point) { return {double(pixel(point.x)), double(pixel(point.y))}; }

struct Stretch {
  double start, end;
};
// The stretch of a line from a to b that lies between two heights, from left to right. None: it lies outside them.
static std::optional<Stretch> x_between(double above, double below, Point a, Point b) {
  if (a.y > b.y) std::swap(a, b);
  if (b.y < above || a.y > below) return {};
  const bool is_level = a.y == b.y;
  if (is_level) return Stretch{a.x, b.x};
  auto x_at = [&](double y) { return a.x + (b.x - a.x) * (y - a.y) / (b.y - a.y); };
  return Stretch{x_at(std::max(a.y, above)), x_at(std::min(b.y, below))};
}

// The first and last column of pixels that a shape may cover between two rows, with a pixel to spare on each side. Only
// what lies between the rows counts: a slanting line is narrow in each row of cells.
static std::pair<int, int> columns_between(int top, int bottom, std::span<const Point> corners) {
  constexpr double beyond_any_room = 1e9;  // still a whole number that `pixel` can return
  double left = beyond_any_room, right = -beyond_any_room;
  for (std::size_t i = 0; i < corners.size(); ++i) {
    const Point &corner = corners[i], &next = corners[(i + 1) % corners.size()];
    const std::optional<Stretch> side = x_between(top - 1, bottom + 1, corner, next);
    if (!side) continue;
    left = std::min({left, side->start, side->end});
    right = std::max({right, side->start, side->end});
  }
  return {pixel(left) - 1, pixel(right) + 1};
}

// Visits the instances that may touch a shape with these corners.
template <class Visit>
static void look_at_shape(std::span<const Point> corners, const Kind& kind, Visit visit) {
  const auto [top, bottom] = std::ranges::minmax_element(corners, {}, &Point::y);
  auto columns = [&](int from, int to) { return columns_between(from, to, corners); };
  world.update_grid().visit_near(pixel(top->y) - 1, pixel(bottom->y) + 1, columns, kind, visit);
}

// ---- Lines -------------------------------------------------------------------------------------

constexpr double never = 2;
// The share of a line, 0 to 1, after which it enters a box, or `never`.
static double share_before(const Box& box, Point from, Point to) {
  double enter = 0, leave = 1;
  auto clip = [&](double start, double end, double low, double high) {
    const double length = end - start;
    if (length == 0) {
      if (start < low || start > high) enter = never;
      return;
    }
    const double a = (low - start) / length, b = (high - start) / length;
    enter = std::max(enter, std::min(a, b));
    leave = std::min(leave, std::max(a, b));
  };
  clip(from.x, to.x, box.left - 0.5, box.right + 0.5);
  clip(from.y, to.y, box.top - 0.5, box.bottom + 0.5);
  return enter <= leave ? enter : never;
}

Instance* first_on_line(Point from, Point to, const Kind& kind, const Instance* but) {
  const Point ends[] = {whole(from), whole(to)};
  Instance* best = nullptr;
  double shortest = 1;
  look_at_shape(ends, kind, [&](Instance& one, const Box& box) {
    const double share = share_before(box, ends[0], ends[1]);
    if (&one == but || share > shortest) return;
    if (best && share == shortest && !older(&one, best)) return;
    best = &one;
    shortest = share;
  });
  return best;
}
bool any_on_line(Point from, Point to, const Kind& kind, const Instance* but) {
  return first_on_line(from, to, kind, but);
}

// ---- Triangles ---------------------------------------------------------------------------------

// True if a line at a right angle to `axis` separates the two shapes.
static bool apart(std::span<const Point> shape, std::span<const Point> other, Point axis) {
  auto shadow = [&](std::span<const Point> points) {  // the stretch of the axis that a shape covers
    double low = std::numeric_limits<double>::infinity(), high = -low;
    for (const Point& point : points) {
      const double at = point.x * axis.x + point.y * axis.y;
      low = std::min(low, at);
      high = std::max(high, at);
    }
    return std::pair(low, high);
  };
  const auto [low, high] = shadow(shape);
  const auto [from, to] = shadow(other);
  return high < from || to < low;
}

// Two shapes without dents meet unless a line along one of their sides separates them.
static bool meets(const Box& box, std::span<const Point, 3> corners) {
  const Point box_corners[] = {{box.left - 0.5, box.top - 0.5}, {box.right + 0.5, box.top - 0.5},
                               {box.left - 0.5, box.bottom + 0.5}, {box.right + 0.5, box.bottom + 0.5}};
  if (apart(box_corners, corners, {1, 0}) || apart(box_corners, corners, {0, 1})) return false;
  for (int i = 0; i < 3; ++i) {
    const Point &a = corners[i], &b = corners[(i + 1) % 3];
    const Point across{a.y - b.y, b.x - a.x};  // at a right angle to the side
    if (apart(box_corners, corners, across)) return false;
  }
  return true;
}
Instance* first_in_triangle(Point a, Point b, Point c, const Kind& kind) {
  const Point corners[] = {whole(a), whole(b), whole(c)};
  Instance* first = nullptr;
  look_at_shape(corners, kind, [&](Instance& one, const Box& box) {
    if ((!first || older(&one, first)) && meets(box, corners)) first = &one;
  });
  return first;
}
