// The scripts of rooms in which one tries things out.

#include "global.h"
#include "level/objects/passages/doors.h"
#include "rooms/rooms.h"

// The ferry sails only after its scene in the tower. A practice room has no such scene, so it counts as seen.
void start_ferry() { global.beachcutscene = true; }

// The blank room, which only the console opens. Its doors start before everything else, which then finds them ready.
// They start once more with the rest, which changes nothing.
void start_rm_blank() {
  for (auto& door : all<obj_door>()) door.room_start();
}
