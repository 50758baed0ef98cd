#pragma once
// Rock that comes down in a wave, and what sets it off.

#include "level/objects/blocks/blocks.h"

// Rock. When a piece breaks, its neighbours break `timer` frames later.
struct RockChain : Breakable {
  KIND(RockChain, Breakable)
  FIELDS(timer)
  static constexpr int usual_timer = 8;
  int timer = usual_timer;
  enum Alarms { breaks };
  void break_after(int frames) { alarms[breaks] = frames; }
  void alarm(int) override { destroy(*this); }
  void room_end() override;
  void shatter() override;

  // Tags all rock that is connected to a block. Tagged rock is gone at the next visit, even if the player leaves before
  // it breaks.
  static void scr_rockblock_tag(const Instance& block);

 private:
  bool tagged = false;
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
  bool breaks_at_touch_of(const Instance& by) const override { return by.is<obj_bombexplosion>(); }
  void shatter() override;
};

// Explodes, and begins a chain in the rock beside it.
struct obj_tntblock : Breakable {
  KIND(obj_tntblock, Breakable)
  obj_tntblock();
  bool breaks_at_touch_of(const Instance& by) const override { return by.is<obj_bombexplosion>(); }
  void shatter() override;
};
