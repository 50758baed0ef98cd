#pragma once
// A run: from the gate in the hub to the rank, or to the sign that time is up.

#include "engine/room.h"
#include "frame/marks.h"

// Called by every gate and boss door, before the title card. Clears all that the hub and the last run have left.
void start_run();
// Each clears a part of a run's fields, for the player's reset: see level/globals.h.
void clear_progress();
void clear_setting();
void forget_run();         // forgets which level is played
void forget_checkpoint();  // no level can be continued then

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

// Sets the place where the player left the hub as every player's target, and returns its room. The caller changes the
// room.
Room aim_at_hub();
