#pragma once
// A run: from the gate in the hub to the rank, or to the sign that time is up.

#include "engine/room.h"
#include "frame/marks.h"

// Called by every gate and boss door, before the title card. Clears all that the hub and the last run have left.
void start_run();
// What the player's reset clears, each a part of `global`:
void clear_progress();     // what he has done in the level
void clear_setting();      // how the level stands
void forget_run();         // which level is played, and its checkpoint
void forget_checkpoint();  // a lost lap cannot begin anew then

// Whether pizza time is on, or a clock that stands for it, so that the exit gate is open.
bool in_escape();

// ---- What ends with a run: each PartOfRun ------------------------------------------------------

void end_parts_of_run();    // removes them quietly
void end_parts_of_level();  // only those that do not go on

// Marks a side game. It would take too long in the secret world and the rush, where the rooms follow at random.
struct SideGame {};

// ---- Ways out ----------------------------------------------------------------------------------

// Whether a change of room is under way. Nothing else may start one then.
bool leaving_room();

// Makes every player arrive where he left the hub, and returns that room. The caller then changes the room.
Room aim_at_hub();
