#pragma once
// The heads that the copy and its clones throw, or lose. All wear the player's colours.

#include "player/core/player.h"
#include "player/moveset/taunt.h"

// A head that the copy or a clone has thrown. It flies straight ahead, and hurts the player until it strikes a wall.
struct obj_fakepephead : Thing {
  KIND(obj_fakepephead, Thing)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  bool thrown = false;  // still flies straight ahead
  bool clone = false;   // a clone has thrown it: it bursts where it lands
  obj_fakepephead();
  void create() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player) {
    if (thrown) player.scr_hurtplayer(*this);
  }
  void touch(obj_parryhitbox& parry) { parry.parry(*this); }
  void destroyed() override;
  void draw() override;

 private:
  enum Alarms { next_copy };
  void fly();
  void come_to_rest();
};
obj_fakepephead& throw_head(const Thing& from);

inline constexpr int frames_to_copy = 10;  // between two red copies that a flying head leaves behind
inline constexpr int pale_red = 13;        // column of the player's palette: the clones' colour
void draw_in_players_clothes(const Instance& head);

// The head that a clone loses before it runs about headless
struct obj_fakepepheaddebris : Thing {
  KIND(obj_fakepepheaddebris, Thing)
  obj_fakepepheaddebris();
  void create() override;
  void step() override;
  void draw() override { draw_in_players_clothes(*this); }
};
