#pragma once
// Draws every player and every enemy. They draw nothing themselves; they only keep the fields by which
// they are drawn: pose, facing, palette, flash.

#include "engine/world.h"

struct obj_baddie;
struct obj_player;

inline constexpr int depth_of_players = -7;  // and of everybody else whom it draws

struct obj_drawcontroller : Instance {
  KIND(obj_drawcontroller, Instance)
  double finisher_alpha = 0;  // the dim of a finishing blow
  double bricklap3y = 0, bricklap4y = 0;  // how far the falling stones of a late lap have come

  void create() override;
  void room_start() override;
  void room_end() override;
  void step() override;
  void draw() override;
};

// Black around the room, as far as a view may look beyond it.
void draw_room_borders();

// For an enemy that draws itself (`draws_itself`).
void draw_enemy(const obj_baddie& enemy, bool show_health, bool use_palette, Colour colour = white);

// Held by a player who drives it into the ground, or who swings it round.
bool enemy_is_superslam(const obj_baddie& enemy);
bool enemy_is_swingding(const obj_baddie& enemy);
