#pragma once
// What all forms have in common.

#include "player/core/player.h"

// Every frame of a form: he neither begins to blink nor loses what protects him, until 60 frames after it.
inline void keep_up_form(obj_player& player) {
  player.alarms[obj_player::blink_off] = 2;
  player.alarms[obj_player::safety_ends] = 60;
}
