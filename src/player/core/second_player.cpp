// The second player, whom nobody plays: he waits outside every room.

#include "frame/room_facts.h"
#include "input/second_player.h"
#include "player/core/player.h"

DEFINE_KIND(obj_player2)

// Scenes and fights ask each player whether he takes part. The second one does not.
bool check_player_coop(const Instance& who) { return !who.is<obj_player2>(); }

void obj_player2::create() {
  obj_player::create();
  isvavazuz = false;  // he looks like the prankster, as the first player is the chef
}

// Keeps the second player hidden outside the room. None of his states ever runs, but the character select asks for his
// keys.
void obj_player2::step() {
  visible = false;
  if (is_editor(current_room())) return;  // there, the keys belong to the editor
  scr_getinput2(*this, state);
  x = y = -1000;  // outside every room
  state = states::titlescreen;
}
