#pragma once
// Stops the world behind its last picture, for the pause, a loading screen or a lost pad. Stops can overlap: each keeps
// a list of what it has frozen.

#include "engine/draw.h"
#include "engine/world.h"

// Freezes everything except `self` and each `NeverPaused`, such as the save store. If `self` was frozen, it is thawed.
// Call `thaw` with the result to go on.
Frozen scr_pause_deactivate_objects(Instance& self);

void scr_pause_stop_sounds();  // stops the long sounds that would outlast a level

// The world's last picture, which is shown while the world is stopped
inline draw::Still scr_create_pause_image() { return draw::take_still(); }
void scr_draw_pause_image(const draw::Still& still);  // scaled to the present size of the screen
inline void scr_delete_pause_image(draw::Still& still) { still = {}; }
