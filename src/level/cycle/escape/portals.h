#pragma once
// What secret portals and lap portals share.

#include "player/core/player.h"

bool portal_may_take(const obj_player& player);        // only player 1, when nothing else holds him
void take_into_portal(obj_player& player, int state);  // stops the player and the camera
void hold_in_portal(obj_player& player, const Instance& portal);  // for one frame

// How a player arrives who has left by a portal: the values of his `targetDoor`.
inline constexpr const char *out_of_first_door = "A", *out_of_secret_portal = "S";
inline constexpr const char *to_next_lap = "LAP", *to_random_room = "RUSH";  // both out of a lap portal
void leave_by_portal(Room room, const char* door);  // fades into the room, which may be the present one

void stand_at_first_door(obj_player& player);  // for a room that has no portal to come out of
void lock_camera(bool lock);  // holds the camera still, or frees it. Either way it stops looking ahead of a runner
void end_knights_slide(obj_player& player);  // does nothing to a player who is no sliding knight
bool take_stored_form(obj_player& player);  // gives back the form in which he went in; false if he had none
