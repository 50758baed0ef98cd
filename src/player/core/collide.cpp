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

static bool is_right_below(const Lift& platform, const obj_player& player) {
  return player.overlaps(platform, player.x, player.y + 16) && player.overlaps(platform, player.x, player.y + 32);
}

// Keeps the player on his platform, or lets go of it: when he rises, when it is gone, and when it is no longer right
// below him.
static void ride_platform(obj_player& player) {
  const bool rises = player.vsp < -1;
  const bool still_on_it = player.platformid && !rises && is_right_below(*player.platformid, player);
  if (!still_on_it) {
    player.platformid.reset();
    player.y = std::floor(player.y);
    return;
  }
  player.vsp = player.grav;  // as at rest on the ground
  if (player.platformid->vsp > 0) player.vsp_carry = player.platformid->vsp;
  player.sit_on_platform(1);
}

// Whether the player stands on the top of a lift, which may just have dropped 6 to 8 pixels away from his feet.
static bool stands_on_lift(const obj_player& player) {
  const auto top_is_between = [&player](double higher, double lower) {  // pixels below his feet
    return player.touching<obj_movingplatform>(player.x, player.y + lower) &&
           !player.touching<obj_movingplatform>(player.x, player.y + higher);
  };
  const bool is_underfoot = top_is_between(-3, 1);
  return is_underfoot || top_is_between(6, 8);
}

static bool stands_on_something(const obj_player& player) {
  const auto is_right_above = [&player](const Kind& floor) {
    return first_in(player.box_at(player.x, player.y + 1), floor) && !first_in(player.box(), floor);
  };
  if (player.platformid || player.scr_solid_player(player.x, player.y + 1)) return true;
  if (is_right_above(obj_grindrail::kind)) return true;
  const bool falls_onto_platform = player.vsp > 0 && is_right_above(obj_platform::kind);
  return falls_onto_platform || stands_on_lift(player);
}

void obj_player::scr_collide_player() {
  const bool walks_inside = x >= 0 && x <= room_width() && hsp != 0 && state != states::actor;
  grounded = false;
  collision_flags = 0;
  move_y(blocked);
  move_x(blocked, {.ledge = 4, .sinks = state != states::ghost && state != states::rocket, .minds_slopes = true});
  constexpr double free_fall = 20;  // pixels a frame: gravity speeds no player up beyond that
  if (vsp < free_fall) vsp += grav;
  const bool has_boarded = platformid != AnyRef();  // also true of a platform that is gone since
  if (has_boarded) ride_platform(*this);
  // At its sides, a room has no way out but its doors and hallways: a player who walks stays inside.
  if (walks_inside) x = std::clamp<double>(x, 0, room_width());
  grounded = stands_on_something(*this);
  if (grounded && !platformid) y = std::floor(y);
}

void obj_player::scr_player_addslopemomentum(double gentle, double steep) {
  const auto* slope = touching<obj_slope>(x, y + 1);
  const bool leads_down = slope && sign(slope->scale_x) == -sign(xscale);
  if (!leads_down) return;
  movespeed += std::abs(slope->scale_y) < std::abs(slope->scale_x) ? gentle : steep;
}
