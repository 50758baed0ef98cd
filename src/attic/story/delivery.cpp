// The delivery of a pizza: the player knocks at a door, steps back, and hands the pizza to the customer. The doors that
// began it are gone, so only the console puts the player into this state.

#include "attic/player/plans.h"
#include "attic/story/vestiges.h"
#include "frame/added_rows.h"
#include "global.h"
#include "player/core/player.h"
#include "sprites.h"

static void step_back(obj_player& player) {
  player.xscale = -player.xscale;
  player.hsp = 5 * player.xscale;
  player.sprite = spr_player_move;
  older_notes().costumercutscenetimer = 35;
}

static void turn_to_customer(obj_player& player) {
  if (auto* door = nearest<obj_costumerdoor>(player.x, player.y)) {
    door->frame = 1;  // open
    make<obj_costumer>(door->x, door->y);
  }
  player.hsp = 0;
  player.xscale = -player.xscale;
  player.show(spr_player_givepizza);
}

// Each step lasts until its frames are over. The player's picture tells which one that was.
static void scr_player_transitioncutscene(obj_player& player) {
  int& frames_left = older_notes().costumercutscenetimer;
  if (player.prevstate != player.state) frames_left = 0;
  global.heattime = 60;
  if (player.shows(spr_player_givepizza, spr_player_levelcomplete)) player.play_once(player.frame_speed);
  --frames_left;
  if (frames_left >= 0) return;
  if (player.sprite == spr_player_knock) step_back(player);
  else if (player.sprite == spr_player_move) turn_to_customer(player);
  else if (player.sprite == spr_player_levelcomplete) player.state = states::normal;
}

static const AddedRows<StateRow> delivery = {
    {states::transitioncutscene, scr_player_transitioncutscene, traits::staged},
};
