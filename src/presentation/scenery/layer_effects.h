#pragma once
// Backgrounds that do not keep still.

#include "engine/room.h"

// The war makes all backgrounds of the room swim, in front of which the ground stands firm.
void warbg_init();
void warbg_stop();

// For `row_look` of a layer: all colours run up through it.
Colour rainbow(double turn);  // once round from 0 to 1
LayerRow rainbow_row(double y);
