#include "transformations/packed/box.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "input/devices.h"
#include "player/core/effects.h"
#include "player/core/obstacles.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/hud/tips.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(obj_boxcrusher)

// ---- The press -----------------------------------------------------------------------------------

obj_boxcrusher::obj_boxcrusher() {
  sprite = spr_boxcrusher_idle;
  frame_speed = 0.35;
  grav = 0;
  depth = -8;
}

void obj_boxcrusher::room_start() {
  if (sprite != spr_boxcrusher_sleeping) return;
  phase_ = sleeps;  // drops to the floor, and stays there
  mask = spr_player_mask;
  grav = 0.5;
  depth = -5;
}

bool obj_boxcrusher::player_is_below() const {
  const auto* player = first<obj_player1>();
  if (!player || player->boxxed || player->beyond_reach()) return false;
  return std::abs(player->x - x) < 50 && player->y > y && player->y < y + 200;
}

void obj_boxcrusher::go_on(Phase phase, Sprite look) {
  phase_ = phase;
  sprite = look;
}

void obj_boxcrusher::land() {
  go_on(lies, spr_boxcrusher_land);
  frame = vsp = 0;
  GamepadSetVibration(0, 1, 1, 0.65);
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  shake(10, 30);
}

void obj_boxcrusher::step() {
  if (phase_ == waits) {
    y = Approach(y, start_y, 2);
    if (y != start_y || !player_is_below()) return;
    go_on(falls, spr_boxcrusher_fall);
    vsp = 10;
  } else if (phase_ == falls && grounded) {
    land();
  } else if (phase_ == falls && outside_room()) {
    go_on(waits, spr_boxcrusher_idle);
    y = start_y;
    vsp = 0;
  }
  scr_collide();
}

void obj_boxcrusher::animation_end() {
  if (phase_ == lies) go_on(waits, spr_boxcrusher_idle);
}

void obj_boxcrusher::touch(obj_player& player) {
  const bool strikes = phase_ == falls || phase_ == lies;
  if (!strikes || player.beyond_reach()) return;
  player.x = x;
  player.y = y;
  player.hsp = player.vsp = player.movespeed = 0;
  if (phase_ == falls) {  // it pins the player down, and packs him when it has landed
    player.state = states::bump;
    player.show(player.spr_bump);
    return;
  }
  player.state = states::boxxedpep;
  player.show(player.spr_boxxedpepintro);
  player.y -= 20;
  player.boxxed = true;
  create_transformation_tip(lang_get_value("boxxedtip"), "boxxed");
}

// The rod of the press is one row of its sprite, stretched.
void obj_boxcrusher::draw() {
  constexpr int row_of_rod = 4;        // of the sprite, in pixels from its top
  constexpr double behind_press = 24;  // pixels of the rod that the press hides
  const double left = x - sprite->origin_x, top = start_y - sprite->origin_y;
  if (phase_ != sleeps && y > start_y)
    draw::sprite_part(spr_boxcrusher_idle, 0, 0, row_of_rod, sprite->width, 1, left, top,
                      {.scale_y = y - start_y + behind_press});
  draw_self();
}

// ---- In the box ----------------------------------------------------------------------------------

// A dash pad drives the box (`boxxeddash`) until it is slow. For the first frames (`boxxeddashbuffer`) it drives on
// however slow it is, and on the ground the player cannot steer.
static void end_slow_dash(obj_player& player) {
  if (std::abs(player.hsp) <= 2 && player.boxxeddashbuffer <= 0) player.boxxeddash = false;
}

static void stop_box_at_wall(obj_player& player) {
  if (!meets_wall(player, player.xscale)) return;
  if (player.move == player.xscale) player.movespeed = 0;
  if (sign(player.hsp) == player.xscale) player.boxxeddashbuffer = 0;
}

// What a box does on the ground and in the air.
static void begin_box_frame(obj_player& player) {
  player.move = player.key_left + player.key_right;
  player.frame_speed = player.boxxeddash ? std::abs(player.movespeed) / 15 : 0.5;
  player.doublejump = false;
  player.dir = player.xscale;
  end_slow_dash(player);
  if (player.sprite != player.spr_boxxedpepintro) player.hsp = player.movespeed + player.ride_conveyor();
  stop_box_at_wall(player);
}

static constexpr double top_speed = 12, top_speed_in_air = 8;

static void push_box(obj_player& player, double top) {
  if (player.move == 0) {
    const double loss = player.boxxeddash ? 0.25 : 0.8;  // a driven box slides on longer
    player.movespeed = Approach(player.movespeed, 0, loss);
  } else if (player.move == player.xscale) {
    if (player.movespeed * player.xscale < top - tolerance) player.movespeed += 0.8 * player.xscale;
  } else if (player.boxxeddash) {  // a driven box brakes, but does not turn
    player.movespeed = Approach(player.movespeed, 0, 0.8);
  } else {
    player.xscale = player.move;
  }
}

static void flap(obj_player& player) {
  player.state = states::boxxedpepjump;
  player.show(spr_boxxedpep_flap);
  player.vsp = -player.boxxedpepjump;  // the speed of the next flap, not the state of that name
  player.jumpstop = false;
  player.input_buffer_jump = 0;
  shed_clouds(player, 7);
  GamepadSetVibration(0, 0.4, 0.4, 0.65);
  sound_event_one_shot_3d("event:/sfx/boxxed/flap", player.x, player.y);
}

static void spin_box(obj_player& player) {
  player.input_buffer_slap = 0;
  player.state = states::boxxedpepspin;
  player.show(spr_boxxedpep_spin);
  player.boxxedspinbuffer = 25;
  player.movespeed = top_speed * player.xscale;
  make<obj_crazyrunothereffect>(player.x, player.y).scale_x = player.xscale;
}

static void patter(obj_player& player) {
  if (!player.grounded || player.sprite != player.spr_boxxedpepwalk) return;
  step_every(player, 14);
  const bool has_stepped = player.steppy;
  player.steppy = player.at_last_frame();
  if (player.steppy && !has_stepped) sound_event_one_shot_3d("event:/sfx/boxxed/step", player.x, player.y);
}

static void show_box(obj_player& player) {
  if (player.shows(player.spr_boxxedpepdash, player.spr_boxxedpepdashstart)) player.show(player.spr_boxxedpepdashend);
  if (player.ended(player.spr_boxxedpepintro) || player.ended(player.spr_boxxedpepdashend))
    player.sprite = player.spr_boxxedpepidle;
  if (!player.grounded || player.shows(player.spr_boxxedpepintro, spr_boxxedpep_flap, player.spr_boxxedpepdashend))
    return;
  player.sprite = player.movespeed != 0 ? player.spr_boxxedpepwalk : player.spr_boxxedpepidle;
}

void obj_player::scr_player_boxxedpep() {
  mask = spr_crouchmask;
  begin_box_frame(*this);
  cut_jump(2);
  if (stands()) {
    jumpstop = false;
    boxxedpepjump = 10;
  }
  if (!grounded && boxxeddashbuffer > 0) --boxxeddashbuffer;
  const bool is_driven = boxxeddashbuffer > 0;
  if (input_buffer_jump > 0 && can_jump && has_headroom()) {
    make<obj_highjumpcloud2>(x, y);
    flap(*this);
  }
  if (!is_driven && sprite != spr_boxxedpepintro) push_box(*this, top_speed);
  show_box(*this);
  if (!grounded && !is_driven && !shows(spr_boxxedpepintro, spr_boxxedpep_flap)) {
    sprite = spr_boxxedpepair;
    state = states::boxxedpepjump;
  }
  if (input_buffer_slap > 0) {
    spin_box(*this);
    GamepadSetVibration(0, 0.8, 0.8, 0.65);
  }
  patter(*this);
}

void obj_player::scr_player_boxxedpepjump() {
  begin_box_frame(*this);
  if (vsp < 0) cut_jump(5);
  push_box(*this, top_speed_in_air);
  if (grounded && vsp >= 0) {
    state = states::boxxedpep;
    sprite = spr_boxxedpepidle;
  } else if (key_jump && boxxedpepjump > 4) {
    boxxedpepjump *= 0.9;
    flap(*this);
  }
  if (ended(spr_boxxedpep_flap)) sprite = spr_boxxedpepair;
  if (input_buffer_slap > 0) spin_box(*this);
}

void obj_player::scr_player_boxxedpepspin() {
  frame_speed = 0.5;
  doublejump = true;
  hsp = movespeed + ride_conveyor();
  movespeed = Approach(movespeed, 0, 0.1);
  if (meets_wall(*this, hsp, {Gives::breakable, Gives::rat, Gives::tumbling_rat})) {
    movespeed = -6 * sign(hsp);
    make<obj_bangeffect>(x + hsp, y);
    sound_event_one_shot_3d("event:/sfx/boxxed/step", x, y);
    GamepadSetVibration(0, 0.4, 0.4, 0.65);
  }
  const bool spins_on = key_slap && !sunk_to(std::abs(movespeed), 3);
  if (boxxedspinbuffer > 0 || spins_on) return;
  state = states::boxxedpepjump;
  sprite = spr_boxxedpepair;
}
