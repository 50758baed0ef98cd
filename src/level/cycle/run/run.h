#pragma once
// A run: from the gate in the hub to the rank, or to the sign that time is up.

#include "engine/room.h"
#include "frame/marks.h"

// Behind every gate and boss door, before its title card: nothing of the hub or of the last run counts.
void start_run();
// Its two halves, for the player's reset. What they hold stands in level/globals.h.
void clear_progress();
void clear_setting();
// No level is played any more, and none can be continued.
void forget_run();
void forget_checkpoint();

// Pizza time, or a clock that stands for it: the exit gate is open.
bool in_escape();

// ---- Who ends with it: each PartOfRun -----------------------------------------------------------

void end_parts_of_run();    // quietly
void end_parts_of_level();  // who does not go on

// Costs more time than a run has that only hurries through many levels: it is not there then.
struct SideGame {};

// ---- Ways out ----------------------------------------------------------------------------------

// Somebody is about to change the room. Whoever comes second does nothing: one cause, one change.
bool leaving_room();

// Writes into all players where the hub let them go, and gives that room.
Room aim_at_hub();
