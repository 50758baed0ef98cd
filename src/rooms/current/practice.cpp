// Rooms in which one tries things out.

#include "frame/added_rows.h"
#include "global.h"
#include "level/objects/passages/doors.h"
#include "story/cook.h"

// The ferry sails only after its scene in the tower. A practice room has no such scene, so it counts as seen.
static void let_ferry_sail() { global.beachcutscene = true; }

// In the blank room, which only the console opens, the doors start before all other things. They start once more with
// the rest, which changes nothing.
static void start_doors_early() {
  for (auto& door : all<obj_door>()) door.room_start();
}

static const AddedRows<RoomScripts> practice_scripts = {
    {"deliveries_a", meet_cook}, {"ferry", let_ferry_sail}, {"rm_blank", start_doors_early}};
