#pragma once
// Draws every player and every enemy, except for enemies with `draws_itself`. They only keep the fields by which they
// are drawn: pose, facing, palette, flash.

#include "engine/world.h"

struct obj_baddie;
struct obj_player;

inline constexpr int depth_of_players = -7;  // also the depth of all else that obj_drawcontroller draws

struct obj_drawcontroller : Instance {
  KIND(obj_drawcontroller, Instance)
  double finisher_alpha = 0;  // how much a finishing blow darkens the room, 0 to 1
  double bricklap3y = 0, bricklap4y = 0;  // how far the falling stones of the late laps have come, in pixels

  void create() override;
  void room_start() override;
  void room_end() override;
  void step() override;
  void draw() override;
};

// Draws black around the room, as far as a view may look beyond it.
void draw_room_borders();

// For enemies with `draws_itself`, and for those that are drawn once more.
void draw_enemy(const obj_baddie& enemy, bool show_health, bool use_palette, Colour colour = white);

// About an enemy that a player may hold. Both are named after his moves.
bool enemy_is_superslam(const obj_baddie& enemy);  // he drives it head first into the ground
bool enemy_is_swingding(const obj_baddie& enemy);  // he swings it round
