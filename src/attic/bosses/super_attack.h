#pragma once
// The player's super attack on a boss who fights in rounds. He stands for a moment, rushes at the boss, strikes him
// twenty times and once more, and hops off.

#include "states.h"

struct obj_player;
struct par_boss;

void begin_super_attack(obj_player& player, par_boss& boss);
bool in_super_attack();  // whether a player is in his super attack

// The parts of the super attack, for the player's `superattackstate`. They are numbers of states: by the first one the
// game knows when to darken the picture (presentation/watchers/draw_controller.cpp).
struct SuperAttack {
  enum { stands = states::transitioncutscene, rushes = states::jump, strikes = states::punch, ends = states::grab };
};
