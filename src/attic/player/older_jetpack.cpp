// The prankster's jetpack of earlier editions, which starts with a jump in the air.

#include "attic/player/forms.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/obstacles.h"
#include "player/core/player.h"
#include "sprites.h"
#include "transformations/form.h"

// The fuel is full again as soon as the player does anything else. The game's own notes know no older jetpack.
static constexpr int full_tank = 200;  // frames
static int jetpackfuel = full_tank;
static const AddedRows<StandIn> refuels = {[](obj_player& player) {
  if (player.doing() != states::noisejetpack) jetpackfuel = full_tank;
  return false;  // the state's own script runs, too
}};

void scr_do_noisejetpack(obj_player& player) {
  if (!global.noisejetpack || player.grounded || !player.key_jump || player.walljumpbuffer > 0) return;
  trace("noisejetpack");
  player.input_buffer_jump = 0;
  go_into(player, states::noisejetpack, spr_playerN_doublejump);
  player.vsp = player.jump_speed;
}

static void scr_player_noisejetpack(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  player.move = player.key_left + player.key_right;
  const bool burns = player.key_jump2 && jetpackfuel > 0;
  if (burns) {
    --jetpackfuel;
    player.vsp = -6;
  }
  player.sprite = burns ? spr_playerN_doublejump : spr_playerN_doublejumpfall;
  if (player.move == player.xscale && player.movespeed < 8) player.movespeed = Approach(player.movespeed, 8, 0.5);
  if (player.move == -player.xscale) player.movespeed = Approach(player.movespeed, 0, 0.5);
  if (player.move == -player.xscale && player.movespeed == 0) player.xscale = player.move;
  if (meets_wall(player, player.xscale)) {
    player.movespeed = 4;
    player.xscale = -player.xscale;
  }
  if (player.key_down2) {
    go_into(player, states::freefallprep, player.spr_bodyslamstart);
    player.vsp = player.character == "P" ? -5 : -7;
  }
  if (player.stands() && player.movespeed >= 12) go_into(player, states::mach3, player.spr_dashpadmach);
  else if (player.stands()) go_into(player, states::normal, player.spr_idle);
}

static const AddedRows<StateRow> older_jetpack = {
    {states::noisejetpack, scr_player_noisejetpack},
};
