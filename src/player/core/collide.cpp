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

bool obj_player::scr_solid_player(double at_x, double at_y) const {
  for (const auto& wall : all_touching<obj_solid>(at_x, at_y))
    if (!passes(*this, wall)) return true;

  if (at_y > y) {
    if (state != states::ladder)
      for (const auto& platform : all_touching<obj_platform>(at_x, at_y))
        if (!overlaps(platform, at_x, y)) return true;
    if (state == states::grind && touching<obj_grindrail>(at_x, at_y) && !touching<obj_grindrail>(at_x, y))
      return true;
  }
  return check_slope(obj_slope::kind, at_x, at_y) ||
         (state == states::grind && check_slope(obj_grindrailslope::kind, at_x, at_y));
}

static bool blocked(const Thing& player, double x, double y) {
  return static_cast<const obj_player&>(player).scr_solid_player(x, y);
}

static void ride_platform(obj_player& player) {
  const auto* platform = player.platformid.get();
  if (player.vsp < -1 || !player.platformid || !player.overlaps(*platform, player.x, player.y + 16) ||
      !player.overlaps(*platform, player.x, player.y + 32)) {
    player.platformid.reset();
    player.y = std::floor(player.y);
    return;
  }
  player.vsp = player.grav;
  if (platform->vsp > 0) player.vsp_carry = platform->vsp;
  player.sit_on_platform(1);
}

void obj_player::scr_collide_player() {
  grounded = false;
  collision_flags = 0;
  move_y(blocked);
  move_x(blocked, {.ledge = 4, .sinks = state != states::ghost && state != states::rocket, .minds_slopes = true});
  constexpr double free_fall = 20;  // pixels a frame: gravity speeds no player up beyond that
  if (vsp < free_fall) vsp += grav;
  if (platformid != AnyRef()) ride_platform(*this);

  auto lands_on = [&](const Kind& floor) {
    return first_in(box_at(x, y + 1), floor) && !first_in(box(), floor);
  };
  auto on_lift = [&](double below, double still_free) {
    return touching<obj_movingplatform>(x, y + below) && !touching<obj_movingplatform>(x, y + still_free);
  };
  const bool grinding = lands_on(obj_grindrail::kind);
  grounded = platformid || grinding || scr_solid_player(x, y + 1) || (vsp > 0 && lands_on(obj_platform::kind)) ||
             on_lift(1, -3) || on_lift(8, 6);
  if (grounded && !platformid) y = std::floor(y);
}

void obj_player::scr_player_addslopemomentum(double gentle, double steep) {
  const auto* slope = touching<obj_slope>(x, y + 1);
  if (!slope || sign(slope->scale_x) != -sign(xscale)) return;
  movespeed += std::abs(slope->scale_y) < std::abs(slope->scale_x) ? gentle : steep;
}
