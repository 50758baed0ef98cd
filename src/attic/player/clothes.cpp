/*
 * Swaps the character of a player who touches the switch, counts the first player's outfit on at
 * the dresser, and keeps a hat on his head. The hat looks for that player anew in each step, and
 * creating it clears `global.cowboyhat`, so it stays hidden until something sets the flag.
 */
#include "attic/player/clothes.h"

#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_characterswitch)
DEFINE_KIND(obj_dresser)
DEFINE_KIND(obj_cowboyhat)

obj_characterswitch::obj_characterswitch() { sprite = spr_characterswitch; }

void obj_characterswitch::touch(obj_player& player) {
  player.character = player.character == "P" ? "N" : "P";
  player.scr_characterspr();
  scr_changetoppings();  // some blocks show each character another face
  destroy(*this);
}

obj_dresser::obj_dresser() { sprite = spr_dresser; }

void obj_dresser::step() {
  auto* player = touching<obj_player1>();
  if (!player || !player->key_up2) return;
  constexpr int outfits = 6;
  // Runs from 1 to 6 and round: 5 gives 6, and 6 gives 1, not 0.
  player->paletteselect = player->paletteselect < outfits ? player->paletteselect + 1 : 1;
}

obj_cowboyhat::obj_cowboyhat() {
  sprite = spr_cowboyhat;
  depth = -10;
  visible = false;
}

void obj_cowboyhat::create() { global.cowboyhat = false; }

void obj_cowboyhat::step() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  x = player->x;
  const double head = player->sprite->box.top + player->sprite->origin_y;  // pixels below the picture's top
  y = player->y + head - 40;
  scale_x = player->xscale;
  visible = global.cowboyhat && !player->is(traits::knight) && current_room() != "rank_room";
}
