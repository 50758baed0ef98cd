#pragma once
// Beginnings for the rows of plays.h: the player has an enemy in his hands.

#include "enemies/roster/walkers/slime.h"
#include "tests/player/moveset/plays.h"

// The player has just grabbed an enemy.
inline void carries(obj_player& player) {
  auto& slime = make<obj_cheeseslime>(player.x, player.y);
  slime.state = states::grabbed;
  slime.grabbedby = 1;  // the first player
  player.state = states::grab;
  player.show(player.spr_haulingstart);
  player.movespeed = 8;
  player.baddiegrabbedID = slime;
  player.grabbingenemy = true;
}
inline void carries_heavily(obj_player& player) {
  carries(player);
  player.heavy = true;
}
inline void whirls(obj_player& player) {
  carries(player);
  player.sprite = player.spr_swingding;
  player.movespeed = 12;
}
