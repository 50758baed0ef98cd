#pragma once
// What is seen when a player is hurt or falls out of the room.

#include "frame/marks.h"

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

// Covers the screen after a fall out of the room, with static and a picture. Then the player is back where he came in.
struct obj_technicaldifficulty : Instance, BarsPause {
  KIND(obj_technicaldifficulty, Instance)
  Ref<obj_player> playerid;

  void create() override;
  void alarm(int which) override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  bool static_shows_ = true;
  double static_frame_ = 0;
  int static_direction_ = 1;  // 1: static grows before the picture; -1: it clears, and the game goes on
};

// Replaces all that a hit usually does, while `global.kungfu` is on. The attic sets it.
inline void (*take_kungfu_blow)(obj_player& player, const Instance& source) = nullptr;

// Throws off the suit, barrel, hen or dustbin of the player's form, in pieces.
void throw_off_costume(obj_player& player);
