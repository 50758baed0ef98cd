#pragma once
// What secret portals and lap portals share.

#include "player/core/player.h"

bool portal_may_take(const obj_player& player);

void take_into_portal(obj_player& player, int state);  // he stands still, and so does the view
void leave_by_portal(Room room, const char* door);     // also into the room of the moment
void hold_in_portal(obj_player& player, const Instance& portal);
void stand_at_first_door(obj_player& player);  // where a room has no portal for him
bool take_stored_form(obj_player& player);     // false: he went in as himself
void lock_camera(bool lock);
