#pragma once
// The heads that the copy and its clones throw, or lose.

#include "player/core/player.h"
#include "player/moveset/taunt.h"

// A head that the copy or a clone has thrown. It flies straight ahead, and hurts the player until it strikes a wall.
struct obj_fakepephead : Thing {
  KIND(obj_fakepephead, Thing)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  bool thrown = false;     // still flies straight ahead
  bool is_clones = false;  // was a clone's head, which bursts where it lands
  obj_fakepephead();
  void create() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);
  void touch(obj_parryhitbox& parry) { parry.parry(*this); }
  void destroyed() override;
  void draw() override;

 private:
  enum Alarms { next_copy };
  void fly();
  void roll_out();
};
constexpr int head_leaves = 32;    // drawing of the throw in which the head comes off
constexpr int clones_column = 13;  // of the player's palette: pale red
obj_fakepephead& throw_head(const Thing& from);

// The head that a clone loses before it runs about headless
struct obj_fakepepheaddebris : Thing {
  KIND(obj_fakepepheaddebris, Thing)
  obj_fakepepheaddebris();
  void create() override;
  void step() override;
  void draw() override;
};
