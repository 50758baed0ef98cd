#include "transformations/packed/box.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "input/devices.h"
#include "player/core/effects.h"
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
  mask = spr_player_mask;
  grav = 0.5;
  depth = -5;
}

bool obj_boxcrusher::player_is_below() const {
  const auto* player = first<obj_player1>();
  if (!player || player->boxxed || player->beyond_reach()) return false;
  return std::abs(player->x - x) < 50 && player->y > y && player->y < y + 200;
}

void obj_boxcrusher::step() {
  if (sprite == spr_boxcrusher_idle) {
    y = Approach(y, start_y, 2);
    if (y != start_y || !player_is_below()) return;
    sprite = spr_boxcrusher_fall;
    vsp = 10;
  } else if (sprite == spr_boxcrusher_fall && grounded) {
    sprite = spr_boxcrusher_land;
    frame = vsp = 0;
    GamepadSetVibration(0, 1, 1, 0.65);
    sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
    shake(10, 30);
  } else if (sprite == spr_boxcrusher_fall && outside_room()) {
    sprite = spr_boxcrusher_idle;
    y = start_y;
    vsp = 0;
  }
  scr_collide();
}

void obj_boxcrusher::animation_end() {
  if (sprite == spr_boxcrusher_land) sprite = spr_boxcrusher_idle;
}

void obj_boxcrusher::touch(obj_player& player) {
  const bool falls = sprite == spr_boxcrusher_fall;
  if (player.beyond_reach() || (!falls && sprite != spr_boxcrusher_land)) return;
  player.x = x;
  player.y = y;
  player.hsp = player.vsp = player.movespeed = 0;
  if (falls) {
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

// The rod of the press is the top row of its sprite, stretched.
void obj_boxcrusher::draw() {
  const double top = start_y - sprite->origin_y;
  if (sprite != spr_boxcrusher_sleeping && y > start_y)
    draw::sprite_part(spr_boxcrusher_idle, 0, 0, 4, sprite->width, 1, x - sprite->origin_x, top,
                      {.scale_y = y - start_y + 24});
  draw_self();
}

// ---- In the box ----------------------------------------------------------------------------------

static void begin_box_frame(obj_player& box) {
  box.move = box.key_left + box.key_right;
  box.frame_speed = box.boxxeddash ? std::abs(box.movespeed) / 15 : 0.5;
  box.doublejump = false;
  box.dir = box.xscale;
  if (std::abs(box.hsp) <= 2 && box.boxxeddashbuffer <= 0) box.boxxeddash = false;
  if (box.sprite != box.spr_boxxedpepintro) box.hsp = box.movespeed + box.ride_conveyor();
  if (!meets_wall(box, box.xscale)) return;
  if (box.move == box.xscale) box.movespeed = 0;
  if (sign(box.hsp) == box.xscale) box.boxxeddashbuffer = 0;
}

static void push_box(obj_player& box, double top) {
  if (box.move == 0) {
    box.movespeed = Approach(box.movespeed, 0, box.boxxeddash ? 0.25 : 0.8);
  } else if (box.move == box.xscale) {
    if (box.movespeed * box.xscale < top - tolerance) box.movespeed += 0.8 * box.xscale;
  } else if (box.boxxeddash) {
    box.movespeed = Approach(box.movespeed, 0, 0.8);
  } else {
    box.xscale = box.move;
  }
}

static void flap(obj_player& box) {
  box.state = states::boxxedpepjump;
  box.show(spr_boxxedpep_flap);
  box.vsp = -box.boxxedpepjump;
  box.jumpstop = false;
  box.input_buffer_jump = 0;
  shed_clouds(box, 7);
  GamepadSetVibration(0, 0.4, 0.4, 0.65);
  sound_event_one_shot_3d("event:/sfx/boxxed/flap", box.x, box.y);
}

static bool starts_spin(obj_player& box) {
  if (box.input_buffer_slap <= 0) return false;
  box.input_buffer_slap = 0;
  box.state = states::boxxedpepspin;
  box.show(spr_boxxedpep_spin);
  box.boxxedspinbuffer = 25;
  box.movespeed = 12 * box.xscale;
  make<obj_crazyrunothereffect>(box.x, box.y).scale_x = box.xscale;
  return true;
}

static void patter(obj_player& box) {
  if (!box.grounded || box.sprite != box.spr_boxxedpepwalk) return;
  step_every(box, 14);
  const bool has_stepped = box.steppy;
  box.steppy = box.at_last_frame();
  if (box.steppy && !has_stepped)
    sound_event_one_shot_3d("event:/sfx/boxxed/step", box.x, box.y);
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
  if (input_buffer_jump > 0 && can_jump && has_headroom()) {
    make<obj_highjumpcloud2>(x, y);
    flap(*this);
  }
  if (shows(spr_boxxedpepdash, spr_boxxedpepdashstart)) show(spr_boxxedpepdashend);
  if (sprite != spr_boxxedpepintro && boxxeddashbuffer <= 0) push_box(*this, 12);
  if (ended(spr_boxxedpepintro) || ended(spr_boxxedpepdashend)) sprite = spr_boxxedpepidle;

  if (!shows(spr_boxxedpepintro, spr_boxxedpep_flap)) {
    if (grounded && sprite != spr_boxxedpepdashend) sprite = movespeed != 0 ? spr_boxxedpepwalk : spr_boxxedpepidle;
    if (!grounded && boxxeddashbuffer <= 0) {
      sprite = spr_boxxedpepair;
      state = states::boxxedpepjump;
    }
  }
  if (starts_spin(*this)) GamepadSetVibration(0, 0.8, 0.8, 0.65);
  patter(*this);
}

void obj_player::scr_player_boxxedpepjump() {
  begin_box_frame(*this);
  if (vsp < 0) cut_jump(5);
  push_box(*this, 8);
  if (grounded && vsp >= 0) {
    state = states::boxxedpep;
    sprite = spr_boxxedpepidle;
  } else if (key_jump && boxxedpepjump > 4) {
    boxxedpepjump *= 0.9;
    flap(*this);
  }
  if (ended(spr_boxxedpep_flap)) sprite = spr_boxxedpepair;
  starts_spin(*this);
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
  if (boxxedspinbuffer > 0 || (key_slap && !reached(3, std::abs(movespeed)))) return;
  state = states::boxxedpepjump;
  sprite = spr_boxxedpepair;
}
