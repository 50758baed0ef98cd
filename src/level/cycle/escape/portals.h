#pragma once
// What secret portals and lap portals share.

#include "player/core/player.h"

bool portal_may_take(const obj_player& player);

void take_into_portal(obj_player& player, int state);  // stops the player and the camera
void leave_by_portal(Room room, const char* door);     // `room` may be the present one
void hold_in_portal(obj_player& player, const Instance& portal);
void stand_at_first_door(obj_player& player);  // for a room that has no portal to come out of
bool take_stored_form(obj_player& player);     // false: the player went in without a form
void lock_camera(bool lock);
