// The scripts of practice rooms.

#include "global.h"
#include "level/objects/passages/doors.h"
#include "rooms/rooms.h"

void start_ferry() { global.beachcutscene = true; }  // else there is no boat

// A hook for a service outside the game that changes this room while it is played.
static void live_room_start() {}

void start_rm_blank() {
  live_room_start();
  for (auto& door : all<obj_door>()) door.room_start();
}
