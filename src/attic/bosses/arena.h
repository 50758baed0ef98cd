#pragma once
// The arena of a fight in rounds, and what happens there to both fighters alike: to the boss and to the player.

#include "states.h"

struct Instance;
struct obj_player;

// The ends to which the fighters walk between the rounds, a fifth of the room from each wall.
double left_end();
double right_end();
double step_rate(double speed);  // the animation speed for a walk of that speed

inline constexpr int blow_holds = 8;  // frames for which a blow holds both fighters, who tremble meanwhile

// A fighter trembles while a blow holds him. Puts such a fighter back at the place where the blow has struck him.
template <class Fighter>
void put_back_if_held(Fighter& fighter) {
  if (!fighter.in(states::hit, states::chainsaw)) return;
  fighter.x = fighter.hitX;
  fighter.y = fighter.hitY;
}

// Strikes the player: the blow holds him, throws him back, and stuns him. Both times are in frames.
void knock_back(obj_player& player, const Instance& from, int stunned_for, int held_for = blow_holds);
void throw_stars_and_gibs(const Instance& at, int of_each);  // and shakes the view
