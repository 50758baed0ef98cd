#include "level/objects/rides/boat.h"

#include "engine/draw.h"
#include "global.h"
#include "level/cycle/story_flags.h"
#include "presentation/camera.h"
#include "sprites.h"

DEFINE_KIND(obj_motorboat)

obj_motorboat::obj_motorboat() {
  sprite = spr_motorboat;
  visible = true;
  depth = -8;  // drawn over the player, who stands in it
}

void obj_motorboat::room_start() {
  if (!story_knows(global.beachcutscene)) remove(*this);
}

bool obj_motorboat::has_shore_ahead(int pixels) const {
  const double there = x + dir * pixels;
  const Box hull = box_at(there, y);
  return touching<obj_solid>(there, y) || hull.left < 0 || hull.right >= room_width();
}

static bool wants_to_sail(const obj_player& player) {
  const bool stands = player.state == states::normal && player.vsp > 0;  // at rest, `vsp` is `grav`
  return stands && player.key_up;
}

void obj_motorboat::step() {
  if (state == sails) return sail();
  auto* player = touching<obj_player>(x, y - 1);
  if (player && wants_to_sail(*player)) cast_off(*player);
}

void obj_motorboat::cast_off(obj_player& player) {
  player.state = states::actor;
  player.sprite = player.spr_idle;
  player.hsp = player.vsp = 0;
  playerid = player;
  playerxoffset = player.x - x;
  if (has_shore_ahead(cell)) dir = -dir;  // the room has placed it with its bow to the shore
  state = sails;
  frame_speed = 0.35;
}

void obj_motorboat::sail() {
  const bool aboard = playerid && playerid->state == states::actor;
  constexpr int pace = 5;  // pixels a frame
  for (int i = 0; i < pace && !has_shore_ahead(1); ++i) x += dir;
  if (aboard) carry_passenger();
  if (!has_shore_ahead(1)) return;
  if (aboard) playerid->state = states::normal;
  state = waits;
  dir = -dir;
  frame = frame_speed = 0;
  shake(5, 5);
}

void obj_motorboat::carry_passenger() {
  const double place = x + playerxoffset;
  const bool is_free = !playerid->scr_solid(place, playerid->y);  // the shore stops a passenger at the bow
  if (is_free) playerid->x = place;
  playerid->hsp = playerid->vsp = 0;
}

// Mirrored, the picture reaches to the left of the place where it is drawn.
void obj_motorboat::draw() {
  const double from = dir > 0 ? x : x + sprite->width;
  draw::sprite(sprite, frame, from, y, {.scale_x = 1.0 * dir});
}
