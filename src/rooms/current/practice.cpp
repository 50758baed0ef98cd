// Rooms for trying things.

#include "global.h"
#include "level/objects/passages/doors.h"
#include "rooms/rooms.h"

void start_ferry() { global.beachcutscene = true; }  // or there is no boat

// For a service outside the game that changes this room while somebody stands in it.
static void live_room_start() {}

void start_rm_blank() {
  live_room_start();
  for (auto& door : all<obj_door>()) door.room_start();
}
