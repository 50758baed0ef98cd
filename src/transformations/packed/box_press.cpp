/*
 * Runs a press through a cycle: it waits at its starting height, falls when a player comes below,
 * lies until its landing animation ends, and rises again. `phase` decides what a step does,
 * whether a touch strikes and whether the rod is drawn, and it changes together with the sprite. A
 * sleeping press stays out of this cycle.
 */
#include "transformations/packed/box_press.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "input/devices.h"
#include "presentation/camera.h"
#include "presentation/hud/tips.h"
#include "sprites.h"

DEFINE_KIND(obj_boxcrusher)

obj_boxcrusher::obj_boxcrusher() {
  sprite = spr_boxcrusher_idle;
  frame_speed = 0.35;
  grav = 0;
  depth = -8;
}

// The sleeping look is tested here and not in the constructor, which always sets the idle one. No
// branch of the step handles `sleeps`, so such a press merely drops to the floor.
void obj_boxcrusher::room_start() {
  if (sprite != spr_boxcrusher_sleeping) return;
  phase = sleeps;
  mask = spr_player_mask;
  grav = 0.5;
  depth = -5;
}

bool obj_boxcrusher::player_is_below() const {
  const auto* player = first<obj_player1>();
  if (!player || player->boxxed || player->beyond_reach()) return false;
  constexpr double to_each_side = 50, down = 200;  // pixels
  return std::abs(player->x - x) < to_each_side && player->y > y && player->y < y + down;
}

void obj_boxcrusher::enter(Phase next, Sprite look) {
  phase = next;
  sprite = look;
}

void obj_boxcrusher::land() {
  enter(lies, spr_boxcrusher_land);
  frame = vsp = 0;
  GamepadSetVibration(0, 1, 1, 0.65);
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  shake(10, 30);
}

void obj_boxcrusher::step() {
  if (phase == waits) {
    y = Approach(y, start_y, 2);
    // Returns before the collision code, so the way up, 2 pixels a frame, is not stopped by
    // anything. The press strikes again only from its full height.
    if (y != start_y || !player_is_below()) return;
    enter(falls, spr_boxcrusher_fall);
    // With `grav` at 0 this speed is not built up by gravity.
    vsp = 10;
  } else if (phase == falls && grounded) {
    land();
  } else if (phase == falls && outside_room()) {
    // A press that finds no floor goes straight back to its start instead of rising there.
    enter(waits, spr_boxcrusher_idle);
    y = start_y;
    vsp = 0;
  }
  scr_collide();
}

void obj_boxcrusher::animation_end() {
  if (phase == lies) enter(waits, spr_boxcrusher_idle);
}

static void pin_down(obj_player& player) {
  player.state = states::bump;
  player.show(player.spr_bump);
}

static void pack(obj_player& player) {
  player.state = states::boxxedpep;
  player.show(player.spr_boxxedpepintro);
  player.y -= 20;
  player.boxxed = true;
  create_transformation_tip(lang_get_value("boxxedtip"), "boxxed");
}

// The press takes the player along in its fall, and packs him when it lies on the ground.
void obj_boxcrusher::touch(obj_player& player) {
  const bool strikes = phase == falls || phase == lies;
  if (!strikes || player.beyond_reach()) return;
  player.x = x;
  player.y = y;
  player.hsp = player.vsp = player.movespeed = 0;
  if (phase == falls) pin_down(player);
  else pack(player);
}

// The rod of the press is one row of its sprite, stretched.
void obj_boxcrusher::draw() {
  constexpr int row_of_rod = 4;        // of the sprite, in pixels from its top
  constexpr double behind_press = 24;  // pixels of the rod that the press hides
  const double left = x - sprite->origin_x, top = start_y - sprite->origin_y;
  // The one row is stretched by its scale: 60 pixels below the start, the rod is 60 + 24 = 84
  // pixels long.
  if (phase != sleeps && y > start_y)
    draw::sprite_part(spr_boxcrusher_idle, 0, 0, row_of_rod, sprite->width, 1, left, top,
                      {.scale_y = y - start_y + behind_press});
  draw_self();
}
