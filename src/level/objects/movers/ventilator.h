#pragma once
// Rising air, and the leaves that show it.

#include <vector>

#include "frame/thing.h"

struct obj_baddie;
struct obj_player;

struct leaf_record {
  double x = 0, y = 0, vsp = -1;
  double alpha = 0;
  int frame = 0;
  bool destroy = false;  // it fades out
};

// A column of rising air, as wide and as high as it is stretched. Its fans lie along the bottom.
struct obj_ventilator : Instance {
  KIND(obj_ventilator, Instance)
  static void add_touches(Kind& kind);  // in ventilator.cpp, which knows what players and enemies are
  enum Alarms { next_leaves };
  std::vector<leaf_record> leaves;

  obj_ventilator();
  void create() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);
  void touch(obj_baddie& enemy);
  void draw() override;
  static void lift(Thing& thing);  // what the air does to whatever is in it, once a frame

 private:
  Chance breeze;  // its own chance: leaves come only while they are seen, and must not change play
  bool is_seen() const { return !outside_view(32); }
  void add_leaves(double around_y);
};

// A single leaf without a fan. No level has one.
struct obj_ventilatorleaf : Instance {
  KIND(obj_ventilatorleaf, Instance)
  void create() override;
  void step() override;

 private:
  leaf_record leaf;
};
