#pragma once
// What happens around a player who is hurt.

#include "frame/thing.h"

struct obj_player;

// One of the five stars that fly off a player who is hurt.
struct obj_hurtstars : Thing {
  KIND(obj_hurtstars, Thing)
  void create() override;
  void alarm(int which) override;
  void step() override;

 private:
  int direction_x_ = 1, direction_y_ = 1;  // 1: right, down; -1: left, up
  double shake_ = 0;                       // pixels, chosen anew every frame
};

// What a hit does while `global.kungfu` is on, in place of all that it usually does. Only the attic has such a rule,
// and writes it here when the program starts; without the attic this stays empty.
inline void (*take_kungfu_blow)(obj_player& player, const Instance& source) = nullptr;

// Throws off the suit, barrel, hen or dustbin of the player's form, in pieces.
void throw_off_costume(obj_player& player);
