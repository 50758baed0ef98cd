// Searches for instances by their kind and by their box. Those on lines and in triangles are in shape_searches.cpp.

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
    if (box.empty()) grid.take_out(one->slot_);
    else grid.put(one->slot_, *one, box);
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
