#pragma once
// Effects that move or colour whole backgrounds.

#include "engine/room.h"

// Makes all backgrounds of the room sway in waves, as they always do in the level "War", or stops them again. Layers in
// the foreground stay still.
void warbg_init();
void warbg_stop();

Colour rainbow(double turn);     // from 0 to 1 it goes through all colours once
LayerRow rainbow_row(double y);  // for the `row_look` of a layer: all colours run up through it
