// Doors, keys, treasures and farewells: the player is held until somebody lets him go.

#include "player/core/player.h"

// STAND-IN: he steps out of a door; until then he is there at once
void obj_player::scr_player_comingoutdoor() {
  state = states::normal;
  visible = true;
}
void obj_player::scr_player_victory() { scr_player_comingoutdoor(); }
