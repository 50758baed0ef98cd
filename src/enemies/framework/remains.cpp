/*
 * Throws bodies out of view. `obj_shakeanddie` trembles until its alarm, then hands its sprite and
 * direction to a new `obj_sausageman_dead`. That body rises, falls by its own gravity and leaves
 * puffs through an alarm that sets itself again; a kick sends it through `fly_off` once more.
 */
#include "enemies/framework/remains.h"

#include "global.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_sausageman_dead)
DEFINE_KIND(obj_shakeanddie)

static constexpr int frames_to_puff = 5;  // from one puff of its trail to the next

void obj_sausageman_dead::create() {
  depth = -999;
  grav = 0.4;
  frame_speed = 0.35;
  fly_off();
}

// Upwards, and away from the player
void obj_sausageman_dead::fly_off() {
  const auto* player = first<obj_player1>();
  // 0 without a player or straight above him: the body then flies straight up and keeps its
  // direction.
  const int side = player ? sign(x - player->x) : 0;
  vsp = chance_of_looks.real(-18, -10);
  hsp = side * chance_of_looks.real(10, 18);
  if (side) scale_x = -side;
  alarms[puffs] = frames_to_puff;
  // Otherwise a player who still overlaps the body would kick it again in each frame.
  kickbuffer = 10;
}

void obj_sausageman_dead::step() {
  if (vsp < 20) vsp += grav;
  x += hsp;
  y += std::floor(vsp);
  if (kickbuffer > 0) --kickbuffer;
  const auto* player = first<obj_player1>();
  if (kickbuffer == 0 && player && player->instakillmove && overlaps(*player)) {
    fly_off();
    make<obj_bangeffect>(x, y);
  }
  if (outside_view()) destroy(*this);
}

void obj_sausageman_dead::alarm(int) {
  alarms[puffs] = frames_to_puff;
  // One offset serves both axes, so the puffs lie on a diagonal.
  const double off = chance_of_looks.real(-40, 40);
  global.cloud_list.push_back({x + off, y + off, spr_cloudeffect});
}

void obj_sausageman_dead::animation_end() {
  frame = frames() - 1;
  frame_speed = 0;
}

void obj_shakeanddie::step() {
  // Measured from the start, so the trembling never drifts.
  x = start_x + chance_of_looks.real(-5, 5);
  y = start_y + chance_of_looks.real(-5, 5);
}
void obj_shakeanddie::alarm(int) {
  auto& body = make<obj_sausageman_dead>(x, y);
  body.sprite = sprite;
  body.scale_x = scale_x;
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
  remove(*this);
}
