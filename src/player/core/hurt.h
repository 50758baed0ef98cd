#pragma once
// What is seen when a player is hurt or lost.

#include "frame/marks.h"

struct obj_player;

// One of five that fly off him.
struct obj_hurtstars : Thing {
  KIND(obj_hurtstars, Thing)
  void create() override;
  void alarm(int which) override;
  void step() override;

 private:
  int way_x_ = 1, way_y_ = 1;
  double shake_ = 0;
};

// On the screen after a fall out of the room: static, a picture, static again. Then he is back where he came in.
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
  int static_way_ = 1;
};

// What a hit does in place of all else while `global.kungfu` is on. The attic brings it.
inline void (*take_kungfu_blow)(obj_player& player, const Instance& source) = nullptr;

// What is left of his costume flies off, piece by piece.
void throw_off_costume(obj_player& player);
