#pragma once
// What all forms have in common. Whoever gives one asks `player.beyond_reach()` first.

#include <initializer_list>

#include "player/core/player.h"

// Every frame of a form: he neither begins to blink nor loses what protects him, until 60 frames after it.
inline void keep_up_form(obj_player& player) {
  player.alarms[obj_player::blink_off] = 2;
  player.alarms[obj_player::safety_ends] = 60;
}

// ---- The sign of his speed ---------------------------------------------------------------------
// In most states `movespeed` is a pace, and he goes the way he faces. In these it is negative to the left.

bool speed_is_signed(int state);

// Puts him into a state, and he goes on as fast as he went and the same way. Where the new state knows only a
// pace, he turns to face that way.
void hand_over(obj_player& player, int state);

// ---- What stops him ----------------------------------------------------------------------------
// Each move has its own list of what it is about to break. A block counts only from a side on which it is open.

enum class Gives { breakable, rat, tumbling_rat, metal, hot_metal, pillar, ice, breakable_ice, tnt };
using GivingWay = std::initializer_list<Gives>;

// One of these lies so far from him.
bool gives_way(const obj_player& player, double dx, double dy, GivingWay these);

// A wall lies so far beside him, and none of these. The back of a slope is a wall; what he can walk up is none.
//   if (meets_wall(player, player.xscale, {Gives::breakable, Gives::rat})) ...
bool meets_wall(const obj_player& player, double dx, GivingWay but = {});
