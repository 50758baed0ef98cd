#include "enemies/roster/flyers/bee.h"

#include <numbers>

#include "enemies/roster/flyers/homing.h"
#include "frame/marks.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_bee)

static constexpr int looks_again_after = 2;  // frames

void obj_bee::create() {
  sprite = spr_bee_fly;
  frame_speed = 0.35;
  depth = -10;
  alarms[looks] = looks_again_after;
}

// In a boss's room the bee is the boss.
void obj_bee::room_start() {
  for (auto& fight : all<Fight>()) fight.bossID = this;
}

void obj_bee::alarm(int) {
  alarms[looks] = looks_again_after;
  const auto* player = first<obj_player1>();
  if (!player) return;
  last_seen_at = {player->x, player->y};
  ++sightings;
}

void obj_bee::step() {
  const double was = x;
  switch (state) {
    case waits: scr_bee_idle(); break;
    case trembles: return scr_bee_hurt();  // without turning its picture
    case chases: scr_bee_chase(); break;
    case stings: scr_bee_bee(); break;
    case leaves: fly_off(); break;
  }
  if (x != was) scale_x = sign(x - was);
}

// A bee that is new or was hit first watches the player for half a second. Then it flies again and again to where it
// last saw him.
void obj_bee::scr_bee_idle() {
  constexpr int enough = 16;  // sightings
  if (sightings < enough) return;
  target = last_seen_at;
  state = chases;
  constexpr int tries_for = 80;  // frames: it can circle a place that is near, and never reach it
  fallback_buffer = tries_for;
}

void obj_bee::scr_bee_chase() {
  constexpr double speed = 4, most_turn = 3;  // pixels and degrees a frame
  const double way_to_target = std::atan2(y - target.y, target.x - x) * 180 / std::numbers::pi;
  chase_angle = angle_rotate(chase_angle, way_to_target, most_turn);
  x += speed * std::cos(radians(chase_angle));
  y -= speed * std::sin(radians(chase_angle));
  --fallback_buffer;
  const bool is_there = distance_to_pos(x, y, target.x, target.y, 8, 8);
  if (is_there || fallback_buffer <= 0) state = waits;
}

void obj_bee::touch(obj_player& player) {
  if (!is_free() || player.state == states::bee || player.beyond_reach()) return;
  state = stings;
  player.state = states::bee;
  constexpr int sting_lasts = 150;  // frames
  player.bee_buffer = bee_buffer = sting_lasts;
  playerid = player;
  hsp = vsp = 0;
}

// Stays close behind the player who was stung.
void obj_bee::scr_bee_bee() {
  if (!playerid) {  // the bee hangs on the spot until its time is up
    state = leaves;
    return fly_off();
  }
  fly_towards(*this, playerid->x, playerid->y, playerid->movespeed - 1);
  --bee_buffer;
  if (bee_buffer <= 0) leave_player();
}

// Flies off diagonally: away from where the player runs, and towards the middle of the room's height.
void obj_bee::leave_player() {
  constexpr double diagonal = 6 / std::numbers::sqrt2;  // pixels a frame on each axis
  hsp = -playerid->xscale * diagonal;
  vsp = y > room_height() / 2 ? -diagonal : diagonal;
  constexpr int flies_off_for = 60;  // frames
  bee_buffer = flies_off_for;
  state = leaves;
}

void obj_bee::fly_off() {
  x += hsp;
  y += vsp;
  --bee_buffer;
  if (bee_buffer <= 0) state = waits;
}

// Every hit makes the bee tremble on the spot, and the last one kills it.
void obj_bee::be_hit_by_cloud() {
  inv_timer = 120;
  state = trembles;
  hitX = x;
  hitY = y;
  --hp;
  if (hp <= 0) destroy(*this);
}

void obj_bee::scr_bee_hurt() {
  x = hitX + chance.whole(-1, 1);
  y = hitY + chance.whole(-1, 1);
  --inv_timer;
  if (inv_timer > 0) return;
  sightings = 0;
  state = waits;
}

void obj_bee::destroyed() {
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
  for (int i = 0; i < 8; ++i) scatter_debris(x, y, spr_bee_debris);
}

// ---- The player who was stung ------------------------------------------------------------------

// Runs to and fro between the walls.
void obj_player::scr_player_bee() {
  sprite = spr_hurtwalk;
  frame_speed = 0.8;
  movespeed = 10;
  const double beside = x + xscale;
  if (touching<obj_solid>(beside, y) && !touching<obj_slope>(beside, y)) xscale = -xscale;
  hsp = xscale * movespeed;
  --bee_buffer;
  if (bee_buffer <= 0) state = states::normal;
}
