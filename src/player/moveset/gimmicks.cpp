// What a level's things do with a player whom they hold: tubes, strings of cheese, and walls to paint.

#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "player/core/player.h"
#include "sprites.h"
#include "transformations/form.h"

void obj_player::scr_player_tube() {
  visible = false;
  sprite = spr_idle;
  vsp = tube_vsp;
}

// Swinging on a string of cheese. The string decides when the player flies off.
void obj_player::scr_player_stringfall() {
  move = key_left + key_right;
  if (!stringid) return hand_over(*this, states::jump);
  sprite = spr_player_mrpinch;
  if (move != 0) movespeed = Approach(movespeed, 4 * move, 0.25);
  if (move == 0 || grounded) movespeed = Approach(movespeed, 0, 0.1);
  if (std::abs(movespeed) > 12) movespeed = Approach(movespeed, 0, movespeeddeccel);
  hsp = movespeed;
}

// Spraying graffiti. A taunt began this, and stored who taunts.
void obj_player::scr_player_graffiti() {
  hsp = 0;
  vsp = -grav;  // hang in the air before the wall
  frame_speed = 0.5;
  if (!at_last_frame()) return;
  state = tauntstoredisvavevar ? states::ratmount : states::normal;
  if (global.graffiticount >= global.graffitimax) make<obj_key>(x, y);
}
