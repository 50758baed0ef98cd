// The prankster's jetpack of earlier editions, which starts with a jump in the air.

#include "attic/player/forms.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/obstacles.h"
#include "player/core/player.h"
#include "sprites.h"

static constexpr int full_tank = 200;  // frames
static int jetpackfuel = full_tank;    // one tank is enough, as one player plays

// Runs before the script of every state, and fills the tank in all others.
static const AddedRows<StandIn> refuels = {[](obj_player& player) {
  if (player.doing() != states::noisejetpack) jetpackfuel = full_tank;
  return false;  // the state's own script runs, too
}};

// Starts the jetpack at a jump in the air. No code calls this function.
void scr_do_noisejetpack(obj_player& player) {
  const bool may_start = global.noisejetpack && !player.grounded && player.walljumpbuffer <= 0;
  if (!may_start || !player.key_jump) return;
  trace("noisejetpack");
  player.input_buffer_jump = 0;
  go_into(player, states::noisejetpack, spr_playerN_doublejump);
  player.vsp = player.jump_speed;
}

static void burn_or_fall(obj_player& player) {
  const bool burns = player.key_jump2 && jetpackfuel > 0;
  player.sprite = burns ? spr_playerN_doublejump : spr_playerN_doublejumpfall;
  if (!burns) return;
  --jetpackfuel;
  player.vsp = -6;
}

// The player turns round only once he has lost all his speed.
static void steer_jetpack(obj_player& player) {
  constexpr double top_speed = 8, gain = 0.5;  // pixels a frame
  player.move = player.key_left + player.key_right;
  if (player.move == player.xscale && player.movespeed < top_speed) {
    player.movespeed = Approach(player.movespeed, top_speed, gain);
  } else if (player.move == -player.xscale) {
    player.movespeed = Approach(player.movespeed, 0, gain);
    if (player.movespeed == 0) player.xscale = player.move;
  }
}

static void begin_slam(obj_player& player) {
  constexpr double chefs_hop = -5, pranksters_hop = -7;
  go_into(player, states::freefallprep, player.spr_bodyslamstart);
  player.vsp = player.is_chef() ? chefs_hop : pranksters_hop;
}

static void land_with_jetpack(obj_player& player) {
  constexpr double mach3_pace = 12;
  if (player.movespeed >= mach3_pace) go_into(player, states::mach3, player.spr_dashpadmach);
  else go_into(player, states::normal, player.spr_idle);
}

static void scr_player_noisejetpack(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  burn_or_fall(player);
  steer_jetpack(player);
  if (meets_wall(player, player.xscale)) {
    player.movespeed = 4;
    player.xscale = -player.xscale;
  }
  if (player.key_down2) begin_slam(player);
  if (player.stands()) land_with_jetpack(player);
}

static const AddedRows<StateRow> older_jetpack = {
    {states::noisejetpack, scr_player_noisejetpack},
};
