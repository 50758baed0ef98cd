// The second player, whom nobody plays: he waits outside every room.

#include "input/second_player.h"
#include "player/core/player.h"

DEFINE_KIND(obj_player2)

// Scenes and fights ask this of each player: the second one takes part in none.
bool check_player_coop(const Instance& who) { return !who.is<obj_player2>(); }

void obj_player2::create() {
  obj_player::create();
  isvavazuz = false;  // with the chef as the first player, the second one is the prankster
}

// Reads the second player's keys, for the character select. None of his states ever runs.
void obj_player2::step() {
  visible = false;
  if (current_room() == "rm_editor") return;  // there, the keys belong to the editor
  scr_getinput2(*this, state);
  x = y = -1000;
  state = states::titlescreen;
}
