// The skateboard of earlier editions. The player jumps off, or breaks it at a wall.

#include "attic/player/forms.h"
#include "frame/added_rows.h"
#include "level/objects/movers/skateboard.h"
#include "player/core/obstacles.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

static void jump_off_skateboard(obj_player& player) {
  player.state = states::mach2;
  player.vsp = -6;
  make<obj_skateboard>(player.x + 64 * player.xscale, player.y + 30);  // he can take it again
}

static void break_skateboard(obj_player& player) {
  go_into(player, states::bump, player.spr_bump);
  player.hsp = -2.5 * player.xscale;
  player.vsp = -3;
  make<obj_bumpeffect>(player.x + 10 * player.xscale, player.y + 10);
  make<obj_skateboarddebris1>(player.x, player.y);
  make<obj_skateboarddebris2>(player.x, player.y);
}

static void scr_player_skateboard(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  player.sprite = spr_player_skateboard;
  player.frame_speed = 0.35;
  if (player.key_jump) jump_off_skateboard(player);
  if (meets_wall(player, player.xscale)) break_skateboard(player);  // also after a jump in the same frame
}

static const AddedRows<StateRow> older_skateboard = {
    {states::skateboard, scr_player_skateboard, traits::attacks | traits::deadly},
};
