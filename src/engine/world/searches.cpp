// All searches for instances, and the boxes that they compare.

#include <limits>

#include "engine/room.h"
#include "engine/world/world_inside.h"

// ---- Boxes -------------------------------------------------------------------------------------

// Stretches or mirrors a side of a box, which is given by its first and last pixel. At a scale of 2, the pixels 3 to 5
// become 6 to 11. A symmetric box stays where it is when it is mirrored.
static void scale_side(int& from, int& to, double scale) {
  if (scale == 1) return;
  double a = from * scale, b = (to + 1) * scale;  // the edges of the two pixels
  if (a > b) std::swap(a, b);
  from = pixel(a);
  to = pixel(b) - 1;
}

void Instance::find_shape() const {
  const Sprite worn = mask, shown = sprite;
  shape_ = (worn ? worn : shown)->box;
  reshaped_ = false;
  if (shape_.empty()) return;
  scale_side(shape_.left, shape_.right, scale_x);
  scale_side(shape_.top, shape_.bottom, scale_y);
}

bool Instance::overlaps(const Instance& other, double at_x, double at_y) const {
  if (&other == this || !other.awake()) return false;
  ++boxes_compared;
  const Box mine = box_at(at_x, at_y), its = other.box();
  return !mine.empty() && !its.empty() && mine.touches(its);
}

Box Instance::extent() const {
  const Box mine = box();
  return mine.empty() ? Box{pixel(x), pixel(y), pixel(x), pixel(y)} : mine;
}
bool Instance::outside(const Box& area) const {
  ++boxes_compared;
  return !extent().touches(area);
}
bool Instance::outside_room(int margin) const {
  return outside(Box{0, 0, room_width() - 1, room_height() - 1}.grown(margin));
}
bool Instance::outside_view(int margin) const { return outside(view.box().grown(margin)); }

long overlap_tests() { return boxes_compared; }

double distance(const Instance& a, const Instance& b) { return std::hypot(a.x - b.x, a.y - b.y); }
double box_distance(const Instance& a, const Instance& b) {
  const Box p = a.box(), q = b.box();
  const double dx = std::max({0, q.left - p.right, p.left - q.right});
  const double dy = std::max({0, q.top - p.bottom, p.top - q.bottom});
  return std::hypot(dx, dy);
}

// ---- By kind -----------------------------------------------------------------------------------

int count(const Kind& kind) {
  auto is_awake = [](const Instance* one) { return one->awake(); };
  return static_cast<int>(std::count_if(kind.members.begin(), kind.members.end(), is_awake));
}
Instance* nth(const Kind& kind, int place) {
  for (Instance& one : all(kind)) {
    if (place == 0) return &one;
    --place;
  }
  return nullptr;
}
Instance* nearest(const Kind& kind, double x, double y) {
  Instance* best = nullptr;
  double shortest = std::numeric_limits<double>::infinity();
  for (Instance& one : all(kind)) {
    const double away = std::hypot(one.x - x, one.y - y);
    if (away < shortest) {
      best = &one;
      shortest = away;
    }
  }
  return best;
}

// ---- By place ----------------------------------------------------------------------------------

const Grid& World::update_grid() {
  for (Instance* one : moved) {
    one->listed_ &= ~on_moved;
    const Box box = one->awake() ? one->box() : Box{};
    if (box.empty())
      grid.take_out(one->slot_);
    else
      grid.put(one->slot_, *one, box);
  }
  moved.clear();
  return grid;
}

// The storage of a list that is gone serves the next one, so that a search need not ask for memory.
MatchList::MatchList() {
  if (world.spare_lists.empty()) return;
  found = std::move(world.spare_lists.back());
  world.spare_lists.pop_back();
}
MatchList::~MatchList() {
  if (!found.capacity()) return;
  found.clear();
  world.spare_lists.push_back(std::move(found));
}

MatchList all_in(const Box& box, const Kind& kind, const Instance* but) {
  MatchList list;
  if (box.empty() || kind.members.empty()) return list;
  std::vector<Instance*>& found = list.found;
  world.update_grid().visit_touching(box, kind, [&](Instance& one) {
    if (&one != but) found.push_back(&one);
  });
  std::sort(found.begin(), found.end(), [](const Instance* a, const Instance* b) { return older(a, b); });
  return list;
}

Instance* first_in(const Box& box, const Kind& kind, const Instance* but) {
  Instance* first = nullptr;
  if (box.empty() || kind.members.empty()) return first;
  world.update_grid().visit_touching(box, kind, [&](Instance& one) {
    if (&one != but && (!first || older(&one, first))) first = &one;
  });
  return first;
}

// ---- Lines and triangles -----------------------------------------------------------------------
// They run between whole pixels, and a pixel covers half a pixel around its place.

static Point whole(Point point) { return {double(pixel(point.x)), double(pixel(point.y))}; }

// The first and last column of pixels that a shape may cover between two rows, with a pixel to spare on each side. Of
// each side of the shape, only the stretch between the two rows counts: a slanting line is narrow in each row of cells.
static std::pair<int, int> columns_between(int top, int bottom, std::span<const Point> corners) {
  constexpr double beyond_any_room = 1e9;  // still a whole number that `pixel` can return
  const double above = top - 1, below = bottom + 1;  // with a pixel to spare, too
  double left = beyond_any_room, right = -beyond_any_room;
  for (std::size_t i = 0; i < corners.size(); ++i) {
    Point a = corners[i], b = corners[(i + 1) % corners.size()];  // the ends of a side
    if (a.y > b.y) std::swap(a, b);
    if (b.y < above || a.y > below) continue;  // this side of the shape lies in other rows
    auto x_at = [&](double y) { return a.x + (b.x - a.x) * (y - a.y) / (b.y - a.y); };
    const bool level = a.y == b.y;
    const double start = level ? a.x : x_at(std::max(a.y, above));  // where the stretch begins and ends
    const double end = level ? b.x : x_at(std::min(b.y, below));
    left = std::min({left, start, end});
    right = std::max({right, start, end});
  }
  return {pixel(left) - 1, pixel(right) + 1};
}

// Visits the instances that may touch a shape with these corners.
template <class Visit>
static void look_at_shape(std::span<const Point> corners, const Kind& kind, Visit visit) {
  auto higher = [](const Point& a, const Point& b) { return a.y < b.y; };
  const auto [top, bottom] = std::minmax_element(corners.begin(), corners.end(), higher);
  auto columns = [&](int from, int to) { return columns_between(from, to, corners); };
  world.update_grid().visit_near(pixel(top->y) - 1, pixel(bottom->y) + 1, columns, kind, visit);
}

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
