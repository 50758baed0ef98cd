#pragma once

#include "frame/marks.h"

struct obj_player;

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
