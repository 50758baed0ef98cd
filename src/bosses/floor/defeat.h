#pragma once

#include "frame/marks.h"

// The scene after the player's last pip is gone. He flies through the arena, lies there, and then falls out of the sky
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
  enum { go, room_changes, all_fades };
  bool slides_ = false, fade2start_ = false;
  bool over_ = false;  // the room changes
  double fade_ = 0, fade2_ = 0, deathspeed_ = 10;

  void fly(struct obj_player1& player);
  void lie(struct obj_player1& player);
  void leave();
};
