#pragma once
// A rider on his rat

#include "frame/solids.h"
#include "player/core/who_is_played.h"
#include "tests/player/moveset/plays.h"
#include "transformations/rider/brickball.h"

// Turns the player into the rider. The parameter lets a row of plays.h begin with it.
inline void mount(obj_player&) { scr_switchvavevar(); }

inline obj_player& mounted(Stage& s) {
  obj_player& rider = s.run(3).player();
  mount(rider);
  return rider;
}

// Makes a thing so many pixels to the right of the rider, and below him.
inline Instance& make_near(const obj_player& rider, Kind& kind, Point away) {
  return make(kind, rider.x + away.x, rider.y + away.y);
}
inline Instance& make_near(const obj_player& rider, const char* kind, Point away) {
  return make_near(rider, *kind_named(kind), away);
}

// For the place of a big block that stands on the rider's floor. A box ends at its last pixel, not behind it.
inline double top_of_big_block(const obj_player& rider) { return rider.box().bottom + 1 - 2 * cell; }

// Counts the rats: under the rider, on their way back, and as balls. A rider always has exactly one.
inline int rats(const obj_player& rider) {
  return rider.vedir + count<obj_brickcomeback>() + count<obj_brickball>();
}
