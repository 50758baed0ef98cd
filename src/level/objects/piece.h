#pragma once
// What the pieces of a level have in common, whatever their family: places in and around them, and their pay.

#include "engine/world.h"

Point middle(const Box& box);
Point somewhere_in(const Box& box);
Point somewhere_near(const Instance& piece, int reach);  // up to `reach` pixels away, a whole number

// True if the piece is far outside the room, below or beside it: such things are removed.
bool has_left_room(const Instance& piece);

// Gives points, which rise as a number from `at`, and feeds the combo: see `feed_combo`.
void pay_for_piece(int points, Point at, int combo_time = 10);
void shake_older_hud();  // for half a second, as some gains do
