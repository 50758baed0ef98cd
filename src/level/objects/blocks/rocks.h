#pragma once
// Rock that comes down in a wave, and what sets it off.

#include "level/objects/blocks/blocks.h"

// Rock. When a piece breaks, its neighbours break `timer` frames later.
struct RockChain : Breakable {
  KIND(RockChain, Breakable)
  FIELDS(timer)
  enum Alarms { breaks };
  static constexpr int usual_timer = 8;
  int timer = usual_timer;
  bool tagged = false;  // its chain has begun to break: it is gone at the next visit in any case
  void alarm(int) override { destroy(*this); }
  void room_end() override;
  void shatter() override;
};
// Breaks only in a chain that another piece has begun.
struct obj_rockblock : RockChain {
  KIND(obj_rockblock, RockChain)
  obj_rockblock();
};
// Begins a chain when a bomb breaks it.
struct obj_destructiblerockblock : RockChain {
  KIND(obj_destructiblerockblock, RockChain)
  obj_destructiblerockblock();
  void shatter() override;

 protected:
  bool breaks_at_touch_of(const Instance& by) const override { return by.is<obj_bombexplosion>(); }
};

// Explodes, and begins a chain in the rock beside it.
struct obj_tntblock : Breakable {
  KIND(obj_tntblock, Breakable)
  obj_tntblock();
  void shatter() override;

 protected:
  bool breaks_at_touch_of(const Instance& by) const override { return by.is<obj_bombexplosion>(); }
};
