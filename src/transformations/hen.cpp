// A player with the hen on his hat: jumps, swings, and the pull of a hook.

#include "transformations/hen.h"

#include "frame/utilities.h"
#include "level/objects/blows/hen_blow.h"
#include "player/core/effects.h"
#include "player/core/obstacles.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"

bool has_hen(const obj_player& player) { return wears(player, traits::with_hen); }

void lose_feathers(const obj_player& player, int feathers) {
  for (int i = 0; i < feathers; ++i) create_debris(player.x, player.y, spr_duva_debris);
}

static void fall_with_hen(obj_player& player) {
  player.state = states::mortjump;
  player.sprite = spr_player_mortjump;
}

// ---- The swing ----------------------------------------------------------------------------------

struct HenSwing {
  int direction;
  Sprite pose, arc;
  const char* sound;
};

static HenSwing choose_swing(const obj_player& player) {
  if (player.key_up) return {swings_up, spr_player_mortattackup, spr_mortswingup, "event:/sfx/duva/up"};
  if (player.key_down && !player.grounded)
    return {swings_down, spr_player_mortattackdown, spr_mortswingdown, "event:/sfx/duva/down"};
  return {swings_ahead, spr_player_mortattackfront, spr_mortswing, "event:/sfx/duva/side"};
}

static void swing_hen(obj_player& player) {
  const HenSwing swing = choose_swing(player);
  player.input_buffer_slap = 0;
  player.state = states::mortattack;
  player.show(swing.pose);
  if (player.move != 0) player.xscale = player.move;
  if (swing.direction == swings_down) player.vsp = 3;
  if (swing.direction == swings_ahead) player.movespeed = 10 * player.xscale;
  make<obj_morthitbox>(player.x, player.y).aim(player, swing.direction);
  auto& arc = make<obj_parryeffect>(player.x, player.y);
  arc.sprite = swing.arc;
  arc.scale_x = player.xscale;
  arc.follow = true;
  sound_event_one_shot_3d(swing.sound, player.x, player.y);
}

void obj_player::scr_player_mortattack() {
  frame_speed = 0.45;
  hsp = movespeed;
  if (at_last_frame()) {
    if (stands()) state = states::duva, sprite = spr_player_mortidle;
    else fall_with_hen(*this);
  }
  leave_copy();
}

// ---- On foot and in the air ---------------------------------------------------------------------

static void jump_with_hen(obj_player& player) {
  player.leap(spr_player_mortjumpstart);
  player.state = states::mortjump;
  player.jumpstop = player.doublejump = false;
}

// The second jump, in the air: the hen flutters.
static void flutter_up(obj_player& player) {
  player.leap(spr_player_mortdoublejump);
  player.jumpstop = false;
  player.doublejump = true;
  sound_event_one_shot_3d("event:/sfx/duva/doublejump", player.x, player.y);
  lose_feathers(player, 4);
}

static void move_with_hen(obj_player& player, double gain) {
  player.hsp = player.movespeed;
  steer_signed(player, gain, gain);
  if (meets_wall(player, sign(player.hsp))) player.movespeed = 0;
}

void obj_player::scr_player_duva() {
  doublejump = jumpstop = false;
  move_with_hen(*this, 0.8);
  if (move != 0 && stands()) step_every(*this, 16);
  const bool lands_on_spot = move == 0 && std::abs(movespeed) < 3;  // and straightens up at once
  frame_speed = lands_on_spot ? 0.6 : pace_of_legs(std::abs(movespeed), 3, 6);
  if (sprite != spr_player_mortland || at_last_frame()) {
    landAnim = false;
    sprite = move != 0 ? spr_player_mortwalk : spr_player_mortidle;
    if (move == 0) frame_speed = 0.35;
  }
  if (!grounded) {
    fall_with_hen(*this);
  } else if (input_buffer_jump > 0) {
    jump_with_hen(*this);
    puff(Puff::jumpcloud);
  }
  if (input_buffer_slap > 0) swing_hen(*this);
}

void obj_player::scr_player_mortjump() {
  frame_speed = 0.35;
  cut_jump(20);
  move_with_hen(*this, 0.5);
  if (ended(spr_player_mortjumpstart)) sprite = spr_player_mortjump;
  const bool has_fluttered_up = ended(spr_player_mortdoublejump), has_left_hook = ended(spr_mortdoublejumpstart);
  if (has_fluttered_up || has_left_hook) sprite = spr_mortdoublejump;
  if (input_buffer_jump > 0 && can_jump) {
    jump_with_hen(*this);
    puff(Puff::dash);
  } else if (stands()) {
    state = states::duva;
    landAnim = true;
    show(spr_player_mortland);
  } else if (key_jump && !doublejump) {
    flutter_up(*this);
  }
  if (input_buffer_slap > 0) swing_hen(*this);
}

// ---- The hook -----------------------------------------------------------------------------------

static void fling_off_hook(obj_player& player) {
  player.state = states::mortjump;
  player.show(player.spr_mortdoublejumpstart);
  player.vsp = -14;
  sound_event_one_shot_3d("event:/sfx/duva/doublejump", player.x, player.y);
  lose_feathers(player, 4);
  make<obj_speedlinesup>(player.x, player.y).playerid = player;
}

void obj_player::scr_player_morthook() {
  jumpstop = true;
  doublejump = false;
  hsp = vsp = 0;
  frame_speed = 0.35;
  if (!morthookID) return fall_with_hen(*this);
  const Instance& hook = *morthookID.get();
  x = Approach(x, hook.x, 12);
  y = Approach(y, hook.y, 12);
  const bool has_arrived = std::floor(x) == std::floor(hook.x) && std::floor(y) == std::floor(hook.y);
  if (has_arrived) fling_off_hook(*this);
}
