#pragma once
// A run: from the gate in the hub to the rank, or to the sign that time is up.

#include "engine/room.h"
#include "frame/marks.h"

// Called by every gate and boss door, before the title card. Clears all that the hub and the last run have left.
void start_run();
// What the player's reset clears, each a part of `global` (level/globals.h):
void clear_progress();     // RunProgress and RunTally: what the player has done in the level
void clear_setting();      // RunSetting: what he carries, and the state of the level's switches
void forget_run();         // which level is played, and its checkpoint
void forget_checkpoint();  // after this, a lost lap cannot be repeated

// Whether the exit gate is open: in pizza time, on the war's clock, and in a random run that has begun.
bool in_escape();

// ---- Things that end with a run ----------------------------------------------------------------

void end_parts_of_run();    // removes every PartOfRun, without its end being shown
void end_parts_of_level();  // removes only those that do not go on in another level

// A second base that marks a side game, such as golf. Random runs remove side games from their rooms, because they take
// too long.
struct SideGame {};

// ---- Ways out ----------------------------------------------------------------------------------

// Whether a change of room is under way. Nothing else may start one then.
bool leaving_room();

void remember_place_in_hub();  // where player 1 stands now

// Makes every player arrive at that place, and returns its room. The caller then changes the room.
Room aim_at_hub();
