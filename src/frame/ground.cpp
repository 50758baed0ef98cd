// What a Thing can ask about a place: whether it is solid, and what ground is there.

#include <algorithm>

#include "frame/solids.h"
#include "frame/thing.h"

// The height of a slope's surface, under the mover's edge on the slope's high side. The surface goes on beyond the box
// of the slope, which carries a runner over joined slopes and peaks.
static int surface_under(const Box& mover, const Instance& slope) {
  const Box box = slope.box();
  const double steepness = static_cast<double>(box.height()) / std::max(box.width(), 1);
  const bool climbs_to_right = slope.scale_x > 0;
  const int height_on_left = climbs_to_right ? box.bottom : box.top;
  const double climb = climbs_to_right ? steepness * (mover.right - box.left) : -steepness * (mover.left - box.left);
  return height_on_left - pixel(climb);
}

// The oldest of these slopes that the box overlaps, if that slope holds it up. Others do not count.
static const Instance* slope_under(const Box& mover, const Kind& slopes, const Thing* self) {
  const Instance* slope = first_in(mover, slopes, self);
  return slope && mover.bottom >= surface_under(mover, *slope) ? slope : nullptr;
}

bool Thing::check_slope(const Kind& slopes, double at_x, double at_y) const {
  return slope_under(box_at(at_x, at_y), slopes, this);
}

// A hollow solid stops nothing. Nearly always the first solid found decides, which is fast. Only if that one is hollow,
// all others in the same place are asked, too.
static bool is_in_solid(const Box& mover, const Thing* self) {
  const auto stops = [](const Instance* solid) { return !static_cast<const obj_solid*>(solid)->hollow; };
  const Instance* first = first_in(mover, obj_solid::kind, self);
  return first && (stops(first) || std::ranges::any_of(all_in(mover, obj_solid::kind, self).found, stops));
}

// Whether a one-way platform is there that the mover would not touch at its present height.
static bool comes_down_on_platform(const Thing& mover, double at_x, const Box& there) {
  const auto is_below = [&](const Instance* platform) { return !platform->box().touches(mover.box_at(at_x, mover.y)); };
  return std::ranges::any_of(all_in(there, obj_platform::kind, &mover).found, is_below);
}

bool Thing::scr_solid(double at_x, double at_y) const {
  const Box there = box_at(at_x, at_y);
  if (there.empty()) return false;
  if (is_in_solid(there, this)) return true;
  if (at_y > y && comes_down_on_platform(*this, at_x, there)) return true;
  return slope_under(there, obj_slope::kind, this);
}

bool Thing::scr_slope() const { return check_slope(obj_slope::kind, x, y + 1); }

bool Thing::scr_solid_slope(double at_x, double at_y) const {
  const Instance* slope = slope_under(box_at(at_x, at_y), obj_slope::kind, this);
  return slope && sign(slope->scale_x) != facing();
}

static bool is_wanted(int tile, Thing::Tiles wanted) {
  constexpr int empty = 0, full = 1;
  if (tile == empty) return false;
  if (wanted == Thing::full_tiles) return tile == full;
  return wanted == Thing::all_tiles || tile != full;
}

bool Thing::tile_meeting(double at_x, double at_y, std::string_view layer_name, Tiles tiles) const {
  const Layer& tested = layer(layer_name);
  const Box there = box_at(at_x - tested.x, at_y - tested.y);
  auto cell_at = [](int place) { return place < 0 ? -1 : place / cell; };
  for (int column = cell_at(there.left); column <= cell_at(there.right); ++column)
    for (int row = cell_at(there.top); row <= cell_at(there.bottom); ++row)
      if (is_wanted(tested.tile(column, row), tiles)) return true;
  return false;
}
