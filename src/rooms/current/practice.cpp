// The scripts of practice rooms.

#include "global.h"
#include "level/objects/passages/doors.h"
#include "rooms/rooms.h"

void start_ferry() { global.beachcutscene = true; }  // the boat comes only after its scene

// The doors start here, and once more with the rest of the room.
void start_rm_blank() {
  for (auto& door : all<obj_door>()) door.room_start();
}
