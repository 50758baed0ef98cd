// The delivery of a pizza: the player knocks at a customer's door, steps back, and hands over the pizza. Rooms have no
// such doors any more, so only the console puts the player into this state.

#include "attic/story/vestiges.h"
#include "frame/added_rows.h"
#include "global.h"
#include "player/core/player.h"
#include "sprites.h"

static int costumercutscenetimer = 0;  // frames left of the present step. One count is enough, as one player plays

static void step_back(obj_player& player) {
  player.xscale = -player.xscale;
  player.hsp = 5 * player.xscale;
  player.sprite = spr_player_move;
  costumercutscenetimer = 35;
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

// The player's picture tells the steps apart. Nothing shows the last one any more: the customer did, when he had paid.
static void begin_next_step(obj_player& player) {
  if (player.sprite == spr_player_knock) step_back(player);
  else if (player.sprite == spr_player_move) turn_to_customer(player);
  else if (player.sprite == spr_player_levelcomplete) player.state = states::normal;
}

static void scr_player_transitioncutscene(obj_player& player) {
  if (player.prevstate != player.state) costumercutscenetimer = 0;
  global.heattime = full_combotime;
  if (player.shows(spr_player_givepizza, spr_player_levelcomplete)) player.play_once(player.frame_speed);
  --costumercutscenetimer;
  if (costumercutscenetimer < 0) begin_next_step(player);
}

static const AddedRows<StateRow> delivery = {
    {states::transitioncutscene, scr_player_transitioncutscene, traits::staged},
};
