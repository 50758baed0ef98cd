#include "frame/thing.h"

#include <algorithm>
#include <set>

#include "frame/solids.h"
#include "frame/utilities.h"

DEFINE_KIND(Thing)

// ---- Up or down, and sideways ------------------------------------------------------------------

static bool solid(const Thing& mover, double x, double y) { return mover.scr_solid(x, y); }

// A move over free ground goes in steps as long as the mover's box, so that it jumps over nothing.
static int box_step(int side) { return std::max(side, 1); }

void Thing::move_y(SolidTest blocked) {
  const double v = vsp + vsp_carry;
  vsp_carry = 0;
  const int direction = sign(v);
  if (!direction) return;
  const double target = landing(y + v, direction);
  y = pixel(y);  // does not change the box; from here on all places are whole pixels

  const int step = box_step(box().height());
  int remaining = static_cast<int>(std::abs(target - y));
  while (remaining > 0 && !blocked(*this, x, y + step * direction)) {
    y += std::min(step, remaining) * direction;
    remaining -= step;
  }

  // Something is near: the rest of the way goes pixel by pixel.
  for (; remaining > 0 && !blocked(*this, x, y + direction); --remaining) y += direction;
  const bool has_arrived = remaining <= 0;
  if (!has_arrived) vsp = 0;
}

// Moves one pixel ahead, if need be up or down a small step. False: there is a wall.
static bool walk_pixel(Thing& mover, SolidTest blocked, int direction, const Gait& gait) {
  auto blocked_ahead = [&](int lower) { return blocked(mover, mover.x + direction, mover.y + lower); };
  if (blocked_ahead(0)) {
    int rise = 1;
    while (rise <= gait.ledge && blocked_ahead(-rise)) ++rise;
    if (rise > gait.ledge) return false;
    mover.y -= rise;
  } else if (gait.sinks && !blocked_ahead(1)) {
    int drop = 1;
    while (drop <= gait.ledge && !blocked_ahead(drop + 1)) ++drop;
    if (drop <= gait.ledge) mover.y += drop;
  }
  mover.x += direction;
  return true;
}

// Walks up to so many pixels ahead. False: a wall has stopped the mover.
static bool walk(Thing& mover, SolidTest blocked, int direction, const Gait& gait, int pixels) {
  int walked = 0;
  while (walked < pixels && walk_pixel(mover, blocked, direction, gait)) ++walked;
  return walked == pixels;
}

// Whether a slope is near the way to a place, so that the mover has to go pixel by pixel.
static bool near_slope(const Thing& mover, double there) {
  return mover.touching<obj_slope>(there, mover.y) || mover.touching<obj_slope>(mover.x, mover.y) ||
         mover.touching<obj_slope>(there, mover.y + 1);
}

void Thing::move_x(SolidTest blocked, const Gait& gait) {
  const double v = hsp + hsp_carry;
  hsp_carry = 0;
  const int direction = sign(v);
  if (!direction) return;
  const double target = landing(x + v, direction);
  x = pixel(x);

  const int step = box_step(box().width());
  const bool has_ground = blocked(*this, x, y + 1);
  auto is_even_to = [&](double there) {  // nothing in the way, and ground or air below as here
    if (blocked(*this, there, y) || blocked(*this, there, y + 1) != has_ground) return false;
    return !gait.minds_slopes || !near_slope(*this, there);
  };
  // Only a mover that is faster than it is wide needs several steps. Those that remain when a wall stops it are still
  // tried from there.
  int steps = static_cast<int>(std::ceil(std::abs(target - x) / step));
  for (; steps > 0 && x != target; --steps) {
    const int remaining = static_cast<int>(std::abs(target - x));
    if (is_even_to(x + step * direction)) {
      x += std::min(step, remaining) * direction;
    } else {
      const bool has_arrived = walk(*this, blocked, direction, gait, remaining);
      if (!has_arrived) hsp = 0;
    }
  }
}

// ---- Riding a platform -------------------------------------------------------------------------

// Looks for a way out of solid ground, first up and then down.
static void leave_solid(Thing& mover) {
  constexpr int most_up = 34, most_down = 66;  // pixels
  for (int i = 0; i < most_up && mover.scr_solid(mover.x, mover.y); ++i) --mover.y;
  for (int i = 0; i < most_down && mover.scr_solid(mover.x, mover.y); ++i) ++mover.y;
}

void Thing::sit_on_platform(int reach) {
  const Lift& platform = *platformid;
  y = platform.y - floor_below;
  for (int i = 0; i < reach && !overlaps(platform, x, y + 1); ++i) ++y;
  if (platform.v_velocity != 0) leave_solid(*this);  // it may carry its rider into a floor or a ceiling
}

// Begins a ride if a platform is right under the mover's feet. One that reaches higher is beside the mover.
static void board_platform(Thing& mover) {
  constexpr int below = 2, above = 3;  // pixels
  auto* platform = mover.touching<Lift>(mover.x, mover.y + below);
  if (!platform || mover.overlaps(*platform, mover.x, mover.y - (above + std::abs(platform->v_velocity)))) return;
  mover.platformid = platform;
  mover.hsp_carry = platform->hsp;
  constexpr double slow = 2;  // pixels a frame up or down, at which `ride_platform` alone takes the mover along
  if (std::abs(platform->vsp) > slow) mover.vsp_carry = platform->vsp;
}

// Whether the mover has neither jumped nor left its platform, and the platform is still there.
static bool stays_on_platform(const Thing& mover) {
  if (mover.vsp < 0 || !mover.platformid) return false;
  constexpr int slack = 12;  // pixels that a platform may be below the mover, beside what it moves in two frames
  const double full_speed = std::abs(mover.platformid->v_velocity);
  return mover.overlaps(*mover.platformid, mover.x, mover.y + slack + 2 * full_speed);
}

// Goes on with the ride, or ends it.
static void ride_platform(Thing& mover) {
  if (!stays_on_platform(mover)) {
    mover.platformid.reset();
    mover.y = std::floor(mover.y);
    return;
  }
  const Lift& platform = *mover.platformid;
  mover.vsp = platform.vsp > 0 ? std::abs(platform.v_velocity) : mover.grav;  // sinks with it, or stands on it
  mover.sit_on_platform(static_cast<int>(mover.sprite->height * std::abs(mover.scale_y)) + 2);
}

// ---- A whole move ------------------------------------------------------------------------------

// A thing without a mask falls through every floor. One line for each kind is enough.
static void report_missing_mask(const Kind& kind) {
  static std::set<const Kind*> reported;
  const bool is_new = reported.insert(&kind).second;
  if (is_new) complain(kind.name, " moves without a mask");
}

void Thing::scr_collide() {
  if (box().empty()) report_missing_mask(own_kind());
  board_platform(*this);
  move_y(solid);
  move_x(solid);
  constexpr double free_fall = 10;  // pixels a frame: gravity speeds nothing up beyond that
  if (vsp < free_fall) vsp += grav;
  if (platformid != AnyRef()) ride_platform(*this);  // also if the platform is gone: that ends the ride

  const auto stands_on_lift = [&] { return touching<Lift>(x, y + 1) && !touching<Lift>(x, y - 2); };
  grounded = platformid || scr_solid(x, y + 1) || stands_on_lift();
}

void Thing::gain_fall_speed() {
  constexpr double fastest = 20;  // pixels a frame
  vsp = std::min(vsp + grav, fastest);
}

// ---- Ledges, jumps and the camera --------------------------------------------------------------

// Whether the mover would be inside a solid or a slope. Unlike in `scr_solid`, one-direction platforms never count.
static bool inside_solid(const Thing& mover, double x, double y) {
  return mover.touching<obj_solid>(x, y) || mover.check_slope(obj_slope::kind, x, y);
}

int Thing::try_solid(double dx, double dy, int most) const {
  for (int steps = 1; steps <= most; ++steps)
    if (!inside_solid(*this, x + dx * steps, y + dy * steps)) return steps;
  return -1;
}

bool Thing::ledge_bump(int highest) {
  constexpr int depth = 4;  // pixels that the ledge must offer to stand on
  int rise = 1;
  while (rise <= highest && inside_solid(*this, x + depth * facing(), y - rise)) ++rise;
  const bool is_wall = rise > highest || inside_solid(*this, x + facing(), y - rise);
  if (is_wall) return true;
  x += facing();
  y -= rise;
  return false;
}

void Thing::calculate_jump_velocity(double target_x, double target_y, double speed, double gravity) {
  const double angle = radians(get_projectile_angle(x, y, target_x, target_y, speed, gravity));
  hsp = speed * std::cos(angle);
  vsp = -speed * std::sin(angle);
}

bool Thing::bbox_in_camera(double margin) const {
  const Box mine = box();
  const bool is_in_width = mine.left < view.x + view.width + margin && mine.right > view.x - margin;
  const bool is_in_height = mine.top < view.y + view.height + margin && mine.bottom > view.y - margin;
  return !mine.empty() && is_in_width && is_in_height;
}
