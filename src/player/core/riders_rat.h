#pragma once
// What sends the rider's rat away, and back to him. `vedir` says that it is with him; the rat on its own stands in
// transformations/rider/brickball.h.

struct obj_player;

bool leave_rat_behind(obj_player& rider);  // where it cannot follow; it comes back later. False if it was away already
void puff_rat_away(obj_player& rider);     // the same in a cloud
void call_rat(obj_player& player);         // back under the rider, at once
