// After hot food the player breathes fire, jumps very high, and dashes once a jump.

#include "frame/utilities.h"
#include "input/devices.h"
#include "input/read.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/ice.h"
#include "level/objects/blocks/rat_blocks.h"
#include "player/core/obstacles.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"

// The speed to which hot food drives the player, in pixels a frame, and what he gains in each frame
static constexpr double hot_speed = 8, hot_gain = 0.5;

static void breathe(const obj_player& player, int flames) {
  for (int i = 0; i < flames; ++i) make<obj_firemouthflame>(player.x, player.y);
}

// ---- Swallowing ---------------------------------------------------------------------------------

static constexpr int swallowed = 22;  // the frame of the sprite
static const AddedRows<FormCue> cues_of_hot_food = {{spr_player_firemouthintro, swallowed},
                                                    {spr_playerN_firemouthintro, swallowed}};

// The player stands still while he swallows. Then the flames burst out of his mouth.
static void swallow_hot_food(obj_player& player) {
  player.hsp = player.movespeed = 0;
  player.dir = player.xscale;
  if (player.frame <= swallowed || player.firemouthflames) return;
  player.firemouthflames = true;
  breathe(player, 10);
}

// ---- Burning blocks -----------------------------------------------------------------------------

static void burn_away(obj_player& player, Instance& block) {
  destroy(block);
  player.vsp = std::min(player.vsp, -11.0);  // hops off it
}

// Burns ice right ahead and where this frame's speed leads, and plain blocks only right ahead.
static void burn_through(obj_player& player) {
  const double x = player.x, y = player.y, ahead = x + player.xscale;
  // All blocks are looked up before the first one burns.
  obj_iceblock_breakable* const ice[] = {player.touching<obj_iceblock_breakable>(x + player.hsp, y),
                                         player.touching<obj_iceblock_breakable>(ahead, y),
                                         player.touching<obj_iceblock_breakable>(x, y + player.vsp)};
  auto* plain = player.touching<obj_destructibles>(ahead, y);
  for (auto* block : ice)
    if (block && block->alive()) burn_away(player, *block);  // the same block may be there twice
  if (plain && plain->alive() && plain->open_to(player)) burn_away(player, *plain);
  if (auto* rat = player.touching<obj_ratblock>(x, y + player.vsp)) destroy(*rat);
}

// ---- Running and jumping ------------------------------------------------------------------------

static void run_hot(obj_player& player) {
  if (player.move != 0) player.xscale = player.move;
  if (player.move == 0) player.movespeed = Approach(player.movespeed, 0, hot_gain);
  else if (player.movespeed <= hot_speed) player.movespeed += hot_gain;
  const bool has_turned = player.dir != player.xscale;  // `dir` is the facing of the last frame
  if (has_turned) player.movespeed = 0;
  const bool passes_platform = player.vsp < 0;  // from below, which counts as ground for a frame
  if (!passes_platform) player.sprite = player.movespeed != 0 ? player.spr_firemouth : spr_player_firemouthidle;
}

static void spin_hot(obj_player& player) {
  player.sprite = spr_player_firemouthspin;
  if (player.move == player.xscale && player.movespeed < hot_speed) player.movespeed += hot_gain;
  if (player.move == -player.xscale) {
    player.movespeed = Approach(player.movespeed, 0, hot_gain);
    if (player.movespeed == 0) player.xscale = player.move;
  }
}

static void dash_hot(obj_player& player) {
  player.input_buffer_slap = 0;
  player.doublejump = true;
  player.show(spr_player_firemouthdash);
  if (player.move != 0) player.xscale = player.move;
  player.movespeed = 12;
  breathe(player, 5);
  GamepadSetVibration(0, 1, 1, 0.8);
  sound_event_one_shot_3d("event:/sfx/firemouth/dash", player.x + 12 * player.xscale, player.y);
}

static void move_hot(obj_player& player) {
  const bool dashes = player.sprite == spr_player_firemouthdash && !player.at_last_frame();
  if (player.grounded) {
    run_hot(player);
  } else if (dashes) {
    player.vsp = 0;  // flies level
  } else {
    spin_hot(player);
    if (!player.doublejump && player.input_buffer_slap > 0) dash_hot(player);
  }
  player.dir = player.xscale;
  player.hsp = player.xscale * player.movespeed;
}

static void leap_hot(obj_player& player) {
  player.input_buffer_jump = 0;
  player.vsp = -15;
  breathe(player, 5);
  make<obj_highjumpcloud2>(player.x, player.y).sprite = spr_player_firemouthjumpdust;
  GamepadSetVibration(0, 0.2, 0.2, 0.4);
  sound_event_one_shot_3d("event:/sfx/firemouth/jump", player.x, player.y);
}

static void show_heat(obj_player& player) {
  if (player.sprite == player.spr_firemouth) player.frame_speed = pace_of_legs(player.movespeed, 4, 8);
  if (player.sprite == spr_player_firemouthspin) player.frame_speed = std::max(std::abs(player.vsp) / 10, 0.25);
  if (player.hsp != 0) player.leave_cloud(obj_dashcloud::kind);
  --player.firemouth_afterimage;
  if (player.firemouth_afterimage <= 0) leave_fiery_copy(player);
}

void obj_player::scr_player_firemouth() {
  prolong_safety(*this);
  move = key_left + key_right;
  landAnim = false;
  frame_speed = 0.35;
  burn_through(*this);
  if (hsp != 0 && movespeed > hot_speed) scr_player_addslopemomentum(0.1, 0.25);
  cut_jump(2);
  if (stands()) jumpstop = false;
  if (!grounded && scr_check_groundpound(*this)) vsp += 10;  // there is no ground pound, only a faster fall
  if (sprite == spr_firemouthintro) {
    swallow_hot_food(*this);
    if (!at_last_frame()) return;
  }

  move_hot(*this);
  if (meets_wall(*this, hsp, {Gives::breakable, Gives::tnt, Gives::ice, Gives::rat, Gives::tumbling_rat}))
    movespeed = 0;
  if (input_buffer_jump > 0 && can_jump) leap_hot(*this);
  show_heat(*this);
}
