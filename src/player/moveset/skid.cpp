// The skid at the end of a run, and the two boosts that turn the player round. They share the state `machslide`; the
// pose tells which of them it is.
//
// A player who is chained to a hamkuff can tear the chain. A run pulls it tight (`launch`), and a boost at mach 3 tears
// it. For the next 20 frames the player is `launched()`: he can neither stop nor turn.

#include "level/objects/blocks/blocks.h"
#include "player/core/player.h"
#include "player/moveset/guns.h"
#include "player/moveset/shared.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// ---- The skid ----------------------------------------------------------------------------------

static void stop_skidding(obj_player& player) {
  player.state = states::normal;
  player.frame = 0;
  player.machslideAnim = player.sprite == player.spr_machslide;
  player.movespeed = 0;
}

static bool skids_into_wall(const obj_player& player) {
  const double ahead = player.x + player.xscale;
  const bool meets_wall = player.touching<obj_solid>(ahead, player.y) && !player.can_step_to(ahead);
  return meets_wall && player.shows(player.spr_machslide, player.spr_machslidestart);
}

// The player has slid on his belly into the title screen.
static void get_up_from_belly(obj_player& player) {
  player.state = states::normal;
  player.facehurt = true;
  player.sprite = player.spr_facehurtup;
}

static void skid(obj_player& player) {
  player.launch = false;
  if (player.ended(player.spr_machslidestart)) player.sprite = player.spr_machslide;
  const bool has_nearly_stopped = !reached(player.movespeed, 1);
  if (has_nearly_stopped && player.shows(player.spr_machslide, player.spr_crouchslide)) stop_skidding(player);
  if (skids_into_wall(player)) player.splat();
  const bool lies_still = player.grounded && player.movespeed == 0;
  if (lies_still && player.sprite == spr_player_crouchslide) get_up_from_belly(player);
}

// ---- The boosts --------------------------------------------------------------------------------

static void run_back_at_mach2(obj_player& player) {
  player.state = states::mach2;
  player.hsp = 0;
  player.show(player.spr_mach);
  player.xscale = -player.xscale;
  player.movespeed = 8;
}

static void tear_chain(obj_player& player) {
  player.show(player.spr_dashpadmach);
  player.movespeed = 14;
  player.launch = false;
  player.launch_buffer = 20;
}

static void run_back_at_mach3(obj_player& player) {
  player.state = states::mach3;
  player.xscale = -player.xscale;
  if (player.launch) return tear_chain(player);
  player.hsp = 0;
  player.show(player.spr_mach4);
  player.movespeed = mach3_begins;
}

// A boost ends with its pose, and throws the player into a run the other way. In the air, it waits for the ground.
static void turn_by_boost(obj_player& player) {
  const bool at_mach3 = player.shows(player.spr_mach3boost, player.spr_mach3boostfall);
  const bool waits_for_ground = player.shows(player.spr_machslideboostfall, player.spr_mach3boostfall);
  const bool has_just_ended = player.ended(player.spr_machslideboost) || player.ended(player.spr_mach3boost);
  if (has_just_ended && !player.grounded)
    player.sprite = at_mach3 ? player.spr_mach3boostfall : player.spr_machslideboostfall;
  if (player.sprite != player.spr_mach3boost) player.launch = false;  // only this boost keeps the chain tight

  const bool turns = player.grounded && (has_just_ended || waits_for_ground);
  if (!turns) return;
  if (has_just_ended) player.frame_speed = 0;  // the run begins with its whole first picture
  if (at_mach3) run_back_at_mach3(player);
  else run_back_at_mach2(player);
}

// ---- The frame ---------------------------------------------------------------------------------

void obj_player::scr_player_machslide() {
  hsp = xscale * movespeed + conveyor_speed();
  move = key_left + key_right;
  movespeed = std::max(movespeed - 0.4, 0.0);
  landAnim = false;
  frame_speed = 0.35;
  const bool boosts = shows(spr_machslideboost, spr_machslideboostfall, spr_mach3boost, spr_mach3boostfall);
  if (boosts) turn_by_boost(*this);
  else skid(*this);

  const bool shoots = input_buffer_shoot > 0 && shotgunAnim;
  if (shoots && move != 0) xscale = move;  // a shot goes the way that is held
  shoot_gun(*this, states::normal);
  leave_cloud(obj_dashcloud2::kind, spr_watereffect);
}
