#pragma once
// The heads that the copy and its clones throw, or lose. All wear the player's colours.

#include "bosses/fight/hazard.h"

inline constexpr int pale_red = 13;  // column of the player's palette: the clones' colour
void draw_in_players_clothes(const Instance& head);

// A head that the copy or a clone has thrown. It flies straight ahead, and hurts the player until it strikes a wall.
struct obj_fakepephead : ArenaHazard {
  KIND(obj_fakepephead, ArenaHazard)
  bool thrown = false;  // still flies straight ahead
  bool clone = false;   // a clone has thrown it: it bursts where it lands
  obj_fakepephead();
  void create() override;
  void step() override;
  void touch(obj_player& player) override {
    if (thrown) ArenaHazard::touch(player);
  }
  void destroyed() override;
  void draw() override;

 private:
  void fly();
  void come_to_rest();
};
obj_fakepephead& throw_head(const Thing& from);

// The head that a clone loses before it runs about headless
struct obj_fakepepheaddebris : Thing {
  KIND(obj_fakepepheaddebris, Thing)
  obj_fakepepheaddebris();
  void create() override;
  void step() override;
  void draw() override { draw_in_players_clothes(*this); }
};
