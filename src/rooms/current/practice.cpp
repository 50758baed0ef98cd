// The scripts of practice rooms.

#include "global.h"
#include "level/objects/passages/doors.h"
#include "rooms/rooms.h"

// Marks the scene with the boat as seen: before that, the boat does not come.
void start_ferry() { global.beachcutscene = true; }

// Starts the doors before everything else in the room. They start once more with the rest, which changes nothing.
void start_rm_blank() {
  for (auto& door : all<obj_door>()) door.room_start();
}
