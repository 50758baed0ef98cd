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
  enum Alarms { static_returns };
  enum { static_grows, picture_shows, static_clears } phase = static_grows;
  double static_frame = 0;  // the picture of the static
};
