// The collision boxes of instances: their measures, and what lies inside, outside or apart.

#include "engine/room.h"
#include "engine/world/world_inside.h"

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
  const double gap_x = std::max({0, q.left - p.right, p.left - q.right});  // 0 where the boxes overlap
  const double gap_y = std::max({0, q.top - p.bottom, p.top - q.bottom});
  return std::hypot(gap_x, gap_y);
}
