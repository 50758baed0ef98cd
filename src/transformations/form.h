#pragma once
// What all forms have in common. Whoever gives one asks `player.beyond_reach()` first.

#include <initializer_list>
#include <string_view>

#include "player/core/player.h"

// Every frame of a form: he neither begins to blink nor loses what protects him, until 60 frames after it.
inline void keep_up_form(obj_player& player) {
  player.alarms[obj_player::blink_off] = 2;
  player.alarms[obj_player::safety_ends] = 60;
}

// Also while a hit-stop or a teleporter has taken him out of it for a moment.
inline int form_of(const obj_player& player) {
  return player.state == states::teleport ? player.tauntstoredstate : player.doing();
}
inline bool wears(const obj_player& player, int state) { return form_of(player) == state; }
inline bool wears(const obj_player& player, traits::Trait form) { return traits_of(form_of(player)) & form; }

void check_form_looks();  // throws when a picture is too short for what happens in it

// ---- The sign of his speed ---------------------------------------------------------------------
// In most states `movespeed` is a pace, and he goes the way he faces. In these it is negative to the left.

bool speed_is_signed(int state);

// Puts him into a state, and he goes on as fast as he went and the same way. Where the new state knows only a
// pace, he turns to face that way.
void hand_over(obj_player& player, int state);

// Up to 8 the way he faces. He brakes by `grip` against the keys and by `drift` without any, and turns as soon as he
// does not move to the right: so he turns faster out of a run to the left.
void steer_signed(obj_player& player, double grip, double drift);

// ---- What stops him ----------------------------------------------------------------------------
// Each move has its own list of what it is about to break. A block counts only from a side on which it is open.

enum class Gives { breakable, rat, tumbling_rat, metal, hot_metal, pillar, ice, breakable_ice, tnt };
using GivingWay = std::initializer_list<Gives>;

// One of these lies so far from him.
bool gives_way(const obj_player& player, double dx, double dy, GivingWay these);

// A wall lies so far beside him, and none of these. The back of a slope is a wall; what he can walk up is none.
//   if (meets_wall(player, player.xscale, {Gives::breakable, Gives::rat})) ...
bool meets_wall(const obj_player& player, double dx, GivingWay but = {});

// ---- Small things that several do ----------------------------------------------------------------

bool every(int& frames_left, int frames);  // counts down, and is true once in so many calls
int downhill(const obj_player& player);    // the way that the slope under him falls, 0 without one
Point somewhere_below(const obj_player& player);
void shed_clouds(const obj_player& player, int clouds);  // of a jump off the air
void step_every(obj_player& player, int frames);         // dust and a footfall
void jump_off_ride(obj_player& player);                  // and run on
void circle_round_start(Instance& thing, double& degrees, double by, double radius);
