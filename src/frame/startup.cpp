/*
 * Prepares the game's data, and begins a run at the first room or in a chosen one.
 */
#include "frame/startup.h"

#include "global.h"
#include "player/core/player.h"
#include "rooms/rooms.h"
#include "sprites.h"

void set_up_game() {
  set_game_sprites();
  set_game_rooms();
  set_room_first(&obj_player::kind);
}

void start_game() {
  begin_game(room_named("Loadiingroom"), [] { global = {}; });
}

void start_game_in(Room room, const std::string& door) {
  start_game();
  // Set before the room changes, so that the players already carry their door then.
  for (auto& player : all<obj_player>()) player.targetDoor = door;
  go_to_room(room);
  change_room_now();
}
