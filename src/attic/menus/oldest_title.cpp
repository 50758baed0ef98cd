// The oldest title screen. The player tumbles into it from the upper left.

#include "engine/room.h"
#include "frame/added_rows.h"
#include "player/core/player.h"
#include "sprites.h"

static void tumble_in() {
  auto* player = first<obj_player1>();
  if (!player || player->state != states::titlescreen) return;
  player->sprite = spr_player_machfreefall;
  player->state = states::backbreaker;  // which lets him fall in this pose
  player->movespeed = 6;
  player->vsp = 5;
  player->xscale = 1;
  player->player_x = player->player_y = 50;  // where the bosses of earlier plans will place him
}

static const AddedRows<RoomScripts> oldest_title = {{"Titlescreen", tumble_in}};
