// What a Thing can ask about a place: whether it is solid, and what ground is there.

#include "frame/solids.h"
#include "frame/thing.h"

// Whether the mover's lower edge has reached the slope's surface, measured on the slope's high side. The surface
// goes on beyond the slope's box, which carries a runner over joined slopes and peaks.
static bool holds_up(const Instance& slope, const Box& mover) {
  const Box box = slope.box();
  const double rise = static_cast<double>(box.height()) / std::max(box.width(), 1);
  // The surface begins on the slope's left side: at the bottom if it climbs to the right, otherwise at the top.
  const bool climbs_to_right = slope.scale_x > 0;
  if (climbs_to_right) return mover.bottom >= box.bottom - pixel(rise * (mover.right - box.left));
  return mover.bottom >= box.top - pixel(-rise * (mover.left - box.left));
}

// The oldest of these slopes that the box overlaps, if that slope holds it up. Others do not count.
static const Instance* slope_under(const Box& mover, const Kind& slopes, const Thing* self) {
  const Instance* slope = first_in(mover, slopes, self);
  return slope && holds_up(*slope, mover) ? slope : nullptr;
}

bool Thing::check_slope(const Kind& slopes, double at_x, double at_y) const {
  return slope_under(box_at(at_x, at_y), slopes, this);
}

bool Thing::scr_solid(double at_x, double at_y) const {
  const Box there = box_at(at_x, at_y);
  if (there.empty()) return false;
  if (const Instance* wall = first_in(there, obj_solid::kind, this)) {
    if (!static_cast<const obj_solid*>(wall)->hollow) return true;
    // A hollow solid stops nothing, but another one may lie in the same place.
    for (const auto& other : all_touching<obj_solid>(at_x, at_y))
      if (!other.hollow) return true;
  }
  if (at_y > y)
    for (const Instance* platform : all_in(there, obj_platform::kind, this).found) {
      const bool was_below = !platform->box().touches(box_at(at_x, y));
      if (was_below) return true;
    }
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
