#pragma once
// A run: from the gate in the hub to the rank, or to the sign that time is up.

#include "frame/marks.h"

// Called by every gate and boss door, before the title card. Clears all that the hub and the last run have left.
void start_run();

// Whether the exit gate is open: in pizza time, on the war's clock, and in a random run that has begun.
bool in_escape();

// Whether a change of room is under way. Nothing else may start one then.
bool leaving_room();

// ---- What a run leaves behind ------------------------------------------------------------------
// The first four clear parts of `global`, see level/globals.h.

void clear_progress();     // what the player has done in the level, and its clock: RunProgress and RunTally
void clear_setting();      // what he carries, and the state of the level's switches: RunSetting
void forget_run();         // which level is played, and its checkpoint
void forget_checkpoint();  // after this, a lost lap cannot be repeated

void end_parts_of_run();    // removes every PartOfRun, without its end being shown
void end_parts_of_level();  // removes only those that do not go on in another level
