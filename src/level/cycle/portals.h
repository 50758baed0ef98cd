#pragma once
// What secret portals and lap portals share.

#include "player/core/player.h"

bool room_change_is_under_way();  // whoever comes second does nothing
bool portal_may_take(const obj_player& player);

void take_into_portal(obj_player& player, int state);  // he stands still, and so does the view
void leave_by_portal(Room room, const char* door);     // also into the room of the moment
void hold_in_portal(obj_player& player, const Instance& portal);
void stand_at_first_door(obj_player& player);  // where a room has no portal for him
void lock_camera(bool lock);
