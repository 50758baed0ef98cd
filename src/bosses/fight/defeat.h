#pragma once

#include "frame/marks.h"

struct obj_player1;

// The scene after a lost fight. The player is flung through the arena, slides to a halt, and then falls out of the sky
// in front of the boss's door.
struct obj_bossplayerdeath : Truce, BarsPause {
  KIND(obj_bossplayerdeath, Truce)
  obj_bossplayerdeath();
  void create() override;
  void step() override;
  void end_step() override;
  void alarm(int which) override;
  void draw() override {}
  void draw_screen() override;

 private:
  enum Alarms { loading_starts, loading_is_over, player_fades };
  enum { flies, slides, fades, is_gone } state = flies;  // what the player does
  double fade = 0;         // darkness behind the player: 0 to 1
  double fade2 = 0;        // darkness over the player, while he fades: 0 to 1
  double deathspeed = 10;  // pixels a frame, backwards

  void fly(obj_player1& player);
  void slide(obj_player1& player);
  void leave_arena();
};
