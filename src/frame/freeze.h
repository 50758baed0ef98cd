#pragma once
// Stopping the world behind its last picture: for the pause, a loading screen, a lost pad. They nest,
// each with a list of its own.

#include "engine/draw.h"

// Stops everybody but `self` and those who work on behind a pause: saves, screen, clock, sound, pads
// and touch controls. `thaw` the result to go on.
Frozen scr_pause_deactivate_objects(Instance& self);

void scr_pause_stop_sounds();  // those that would drone on after a level has ended

inline draw::Still scr_create_pause_image() { return draw::take_still(); }
void scr_draw_pause_image(const draw::Still& still);  // fitted, should the picture have another size by now
inline void scr_delete_pause_image(draw::Still& still) { still = {}; }
