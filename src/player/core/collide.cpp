// How a player moves among solids: like every mover (frame/thing.h), but some moves pass through some walls, and rails
// are floor while he grinds.

#include "level/objects/blocks/switches.h"
#include "level/objects/movers/platforms.h"
#include "level/objects/movers/rails.h"
#include "player/core/player.h"

static bool passes(const obj_player& player, const obj_solid& wall) {
  if (wall.is_exactly<obj_ghostwall>()) return player.state == states::ghost;
  if (!wall.is_exactly<obj_mach3solid>()) return wall.hollow;
  return player.within(states::mach3) ||
         (player.state == states::machslide && player.sprite == player.spr_mach3boost);
}

// A platform holds only what comes from above.
static bool platform_holds(const obj_player& player, double at_x, double at_y) {
  if (player.state == states::ladder) return false;
  for (const auto& platform : player.all_touching<obj_platform>(at_x, at_y))
    if (!player.overlaps(platform, at_x, player.y)) return true;
  return false;
}

static bool rail_holds(const obj_player& player, double at_x, double at_y) {
  return player.state == states::grind && player.touching<obj_grindrail>(at_x, at_y) &&
         !player.touching<obj_grindrail>(at_x, player.y);
}

bool obj_player::scr_solid_player(double at_x, double at_y) const {
  for (const auto& wall : all_touching<obj_solid>(at_x, at_y))
    if (!passes(*this, wall)) return true;

  if (at_y > y && (platform_holds(*this, at_x, at_y) || rail_holds(*this, at_x, at_y))) return true;
  return check_slope(obj_slope::kind, at_x, at_y) ||
         (state == states::grind && check_slope(obj_grindrailslope::kind, at_x, at_y));
}

static bool blocked(const Thing& player, double x, double y) {
  return static_cast<const obj_player&>(player).scr_solid_player(x, y);
}

// Whether the player would touch the platform both 16 and 32 pixels further down: it is right below him.
static bool is_right_below(const Lift& platform, const obj_player& player) {
  return player.overlaps(platform, player.x, player.y + 16) && player.overlaps(platform, player.x, player.y + 32);
}

// Keeps the player on his platform, or lets go of it: when he rises, when it is gone, and when it is no longer right
// below him.
static void ride_platform(obj_player& player) {
  const bool still_on_it = player.platformid && player.vsp >= -1 && is_right_below(*player.platformid, player);
  if (!still_on_it) {
    player.platformid.reset();
    player.y = std::floor(player.y);
    return;
  }
  player.vsp = player.grav;
  if (player.platformid->vsp > 0) player.vsp_carry = player.platformid->vsp;
  player.sit_on_platform(1);
}

void obj_player::scr_collide_player() {
  grounded = false;
  collision_flags = 0;
  move_y(blocked);
  move_x(blocked, {.ledge = 4, .sinks = state != states::ghost && state != states::rocket, .minds_slopes = true});
  constexpr double free_fall = 20;  // pixels a frame: gravity speeds no player up beyond that
  if (vsp < free_fall) vsp += grav;
  const bool has_boarded = platformid != AnyRef();  // also true of a platform that is gone since
  if (has_boarded) ride_platform(*this);

  const auto lands_on = [&](const Kind& floor) {
    return first_in(box_at(x, y + 1), floor) && !first_in(box(), floor);
  };
  // Whether the top of a lift is so many pixels below the player's feet: more than `from`, and up to `to`
  const auto lift_below = [&](double from, double to) {
    return touching<obj_movingplatform>(x, y + to) && !touching<obj_movingplatform>(x, y + from);
  };
  const bool stands_on_lift = lift_below(-3, 1) || lift_below(6, 8);  // the second: it has just dropped away
  grounded = platformid || scr_solid_player(x, y + 1) || lands_on(obj_grindrail::kind) ||
             (vsp > 0 && lands_on(obj_platform::kind)) || stands_on_lift;
  if (grounded && !platformid) y = std::floor(y);
}

void obj_player::scr_player_addslopemomentum(double gentle, double steep) {
  const auto* slope = touching<obj_slope>(x, y + 1);
  if (!slope || sign(slope->scale_x) != -sign(xscale)) return;
  movespeed += std::abs(slope->scale_y) < std::abs(slope->scale_x) ? gentle : steep;
}
